import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Screen } from '@/design/basics/Screen';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { useScreenTrack } from '@/lib/analytics';
import { type JobRequestRow, v3CloseRequest, v3ListRequests } from '@/lib/api/jobs/board';
import { groupLabel } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { usePagedList } from '@/lib/loading/usePagedList';
import AppHeader from '@/shared/header/AppHeader';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import { usePostHandler } from '@/shared/posting/postHandler';
import { useAuth } from '@/state/AuthProvider';
import { CardList } from '../kit/CardList';
import { Age, CardFoot } from '../kit/cardParts';
import { C, CardShell, Chip, PrimaryButton, S, Segmented, StickyBar, T, withTap } from '../kit/jobsKit';
import { useJobsRoute } from '../kit/mode';
import { RequestSheet, type Side } from './RequestSheet';
import { RequestWords } from './RequestWords';

const PAGE = 30;

/** A city's notice board for work that no category covers. It opens on what the other side has written. */
export function JobRequestBoardScreen() {
  useScreenTrack('job_request_board', 'jobs');
  const t = useText();
  const { requireAuth } = useAuth();
  const hasTabBar = useHasTabBar();
  const { cityId, side, prefill } = useJobsRoute<'JobRequestBoard'>();
  const needsHelp = side === 'need_help';
  const ownSide = needsHelp ? 'need_help' : 'want_work';
  const [shown, show] = useState<Side>(needsHelp ? 'want_work' : 'need_help');
  const [isWriting, setWriting] = useState(false);
  const rows = usePagedList([cityId, shown], {
    pageSize: PAGE,
    load: (page) => v3ListRequests({ cityId, side: shown, limit: PAGE, offset: (page - 1) * PAGE }),
  });
  const write = () => setWriting(requireAuth());
  usePostHandler(write);

  function posted() {
    setWriting(false);
    if (shown === ownSide) rows.reload();
    else show(ownSide);
  }

  return (
    <Screen
      header={<AppHeader />}
      title={t('jrbsx_open_board')}
      subtitle={t('jrbsx_for_work_the_categories_don')}
      scroll={false}
    >
      <Segmented
        value={shown}
        onChange={show}
        options={[
          { value: 'need_help', label: t('jrbsx_work_offered'), icon: 'hand-left-outline' },
          { value: 'want_work', label: t('jrbsx_looking_for_work'), icon: 'hammer-outline' },
        ]}
        style={{ marginHorizontal: S.lg, marginTop: S.md }}
      />
      <CardList
        rows={rows}
        card={(row) => <Request row={row} onClosed={rows.reload} />}
        empty={{
          icon: 'megaphone-outline',
          title: t('jrbsx_nothing_here_yet'),
          body: t('jrbsx_be_the_first_write_it'),
          ctaLabel: t('jrbsx_post_it'),
          onCta: write,
        }}
      />
      {!hasTabBar && (
        <StickyBar>
          <PrimaryButton
            icon="add"
            variant={needsHelp ? 'hire' : 'work'}
            label={t(needsHelp ? 'jrbsx_post_what_you_need' : 'jrbsx_post_what_you_can_do')}
            onPress={write}
          />
        </StickyBar>
      )}
      <RequestSheet
        visible={isWriting}
        side={ownSide}
        cityId={cityId}
        prefill={prefill}
        onClose={() => setWriting(false)}
        onPosted={posted}
      />
    </Screen>
  );
}

function Request({ row, onClosed }: { row: JobRequestRow; onClosed: () => Promise<unknown> }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const isMine = useAuth().user?.id === row.user_id;
  const needsHelp = row.side === 'need_help';
  const close = useAction(
    async () => {
      const question = { title: t('jrbsx_close_this_post'), message: t('jrbsx_it_will_stop_showing_to') };
      if (await ask({ ...question, yes: t('jrbsx_close'), no: t('jrbsx_keep') }))
        await v3CloseRequest(row.id).then(onClosed);
    },
    { title: t('mjx_could_not_do_that') },
  );
  return (
    <CardShell accent={needsHelp ? C.hire : C.primary}>
      <Row>
        {needsHelp ? (
          <Chip size="sm" tone="info" icon="hand-left" label={t('jrbsx_needs_help')} />
        ) : (
          <Chip size="sm" tone="primary" icon="hammer" label={t('jrbsx_wants_work')} />
        )}
        <Age of={row.created_at} />
      </Row>
      <RequestWords row={row} lines={3} />
      {row.suggested_group ? (
        <Text {...T.meta}>{`${t('jrbsx_looks_like')}: ${groupLabel(row.suggested_group, lang)}`}</Text>
      ) : null}
      <CardFoot>
        <Button
          look="text"
          padX={0}
          icon="person-outline"
          iconSize={15}
          color={C.primary}
          label={t('jrbsx_view_poster')}
          onPress={withTap(() => navigate('PublicProfile', { userId: row.user_id }))}
        />
        {isMine && (
          <Button
            look="text"
            padX={0}
            color={C.text2}
            label={t('jrbsx_mine_close_it')}
            busy={close.busy}
            onPress={() => close.run()}
          />
        )}
      </CardFoot>
    </CardShell>
  );
}
