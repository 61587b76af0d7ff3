/*
 * Lists the applications to one job card by stage and lets the employer decline or shortlist
 * several at once. The chosen stage keys a paged list, while a second read brings the counts for
 * the tabs; both are reloaded together so that they agree. Outside a selection a tap opens the
 * applicant's card, and inside one it ticks the row. The footer's two buttons send the ticked ids
 * to the server, then clear the selection and reload.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { heldAction } from '@/design/basics/heldAction';
import { Icon } from '@/design/basics/Icon';
import { ListEnd } from '@/design/basics/ListEnd';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import {
  type InboxApplication,
  v2BulkSetApplicationStatus,
  v2EmployerInbox,
  v3ApplicantsByStatus,
} from '@/lib/api/jobs/employerInbox';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { timeAgo } from '@/lib/values/ages';
import { toggled } from '@/lib/values/toggled';
import { Avatar } from '../../kit/Avatar';
import { JobTabs, withTap } from '../../kit/jobsKit';
import { Muted } from '../../people/cardParts';
import { StatusPill } from '../StatusPill';
import { InboxFrame } from './InboxFrame';

/**
 * Each value but all is a status sent to the server as the filter. A label comes either from a
 * text key or from the en and hi words here, and the tabs tell the two apart by whether text is
 * present.
 */
const STAGE_TABS = [
  { value: 'pending', en: 'New', hi: 'नए', icon: 'sparkles-outline' },
  { value: 'shortlisted', text: 'eax_shortlisted', icon: 'bookmark-outline' },
  { value: 'viewed', en: 'Seen', hi: 'देखे गए', icon: 'eye-outline' },
  { value: 'hired', text: 'eax_hired', icon: 'checkmark-done-outline' },
  { value: 'rejected', en: 'Declined', hi: 'मना किए', icon: 'close-circle-outline' },
  { value: 'all', en: 'All', hi: 'सभी', icon: 'albums-outline' },
] as const;

/** The applications to one job card, by stage. A long press or the button below them begins a selection. */
export function Applicants({ cardId, cardTitle }: { cardId: string; cardTitle?: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useNavigation();
  // Opens on the new applications, the ones still waiting for the employer.
  const [stage, setStage] = useState<(typeof STAGE_TABS)[number]['value']>('pending');
  // Card and stage form the key, so each stage is paged as a list of its own.
  const list = usePagedList([cardId, stage], {
    pageSize: 50,
    // The tab all is not a status, so it goes out as null for no filter. Each row also gets its
    // application_id as id, which keyOf below reads.
    async loadRows(offset, limit) {
      const rows = await v2EmployerInbox({ cardId, statusFilter: stage === 'all' ? null : stage, limit, offset });
      return rows.map((row) => ({ ...row, id: row.application_id }));
    },
  });
  // The list holds one stage, and that in pages of 50, so the tab counts cannot be worked out from
  // it and need their own read.
  const counts = useItem(cardId, () => v3ApplicantsByStatus(cardId));
  // The frame calls reload and refresh on this object. The spread keeps the list's other members,
  // and the two overrides bring the counts along, so a tab's number does not lag behind its rows.
  const loaded = {
    ...list,
    reload: () => Promise.all([list.reload(), counts.reload()]),
    // Pulling down marks the list as refreshing; the counts have no spinner of their own and are
    // simply read again.
    refresh: () => Promise.all([list.refresh(), counts.reload()]),
  };
  const rows = list.items;
  // With pending 3, viewed 2 and hired 1, the tab pending shows 3 and all shows 6. The sum for all
  // also takes in a status that has no tab, such as withdrawn. Before the counts arrive each tab
  // shows 0.
  const countOf = (tab: string) =>
    Object.entries(counts.item ?? {}).reduce((sum, [status, n]) => sum + (tab === 'all' || status === tab ? n : 0), 0);

  // Application ids, not rows, since the bulk update takes ids.
  const [selected, setSelected] = useState<string[]>([]);
  // Kept apart from the ids because the select button starts a selection with nothing ticked,
  // which an empty array alone could not express.
  const [isSelecting, setSelecting] = useState(false);
  // Keeps the ids and the mode in step: an empty array ends the selection. Unticking the last row
  // therefore leaves the mode, and the close button needs no more than an empty array.
  function select(ids: string[]) {
    setSelected(ids);
    setSelecting(ids.length > 0);
  }
  // A long press outside a selection starts from an empty array, so it yields one id and turns the
  // mode on.
  const toggle = (id: string) => select(toggled(selected, id));
  // One action serves both buttons, so its busy flag blocks decline while a shortlisting runs.
  const move = useAction(
    async (status: 'shortlisted' | 'rejected') => {
      // Comes first because the steps after it run only if it succeeds. When it throws, the ticks
      // stay in place and the employer can try again.
      await v2BulkSetApplicationStatus(selected, status);
      select([]);
      // Moved rows no longer belong to most stages shown, and the counts have changed too, so both
      // are read anew.
      await loaded.reload();
    },
    { title: t('eax_bulk_update_failed') },
  );
  // Declining asks first and names how many are ticked; shortlisting runs at once. Answering no
  // leaves the selection as it was.
  async function decline() {
    const message = t('eax_decline_selected_body', { n: selected.length });
    if (await ask({ title: t('eax_decline_selected'), message, yes: t('eax_decline'), isDestructive: true }))
      await move.run('rejected');
  }

  return (
    <InboxFrame
      title={t('eax_applicants')}
      subtitle={cardTitle || rows[0]?.card_title || t('eax_applicants_for_this_job')}
      tabs={
        <JobTabs
          value={stage}
          onChange={setStage}
          tabs={STAGE_TABS.map((tab) => ({
            ...tab,
            label: 'text' in tab ? t(tab.text) : tab[lang],
            count: countOf(tab.value),
          }))}
        />
      }
      loaded={loaded}
      shown={rows}
      keyOf={({ id }) => id}
      draw={(row) => (
        <ApplicantRow
          row={row}
          isSelected={isSelecting ? selected.includes(row.application_id) : undefined}
          onPress={() =>
            isSelecting ? toggle(row.application_id) : navigate('ApplicantCard', { applicationId: row.application_id })
          }
          onHold={() => toggle(row.application_id)}
        />
      )}
      below={
        <>
          <ListEnd list={list} color={C.info} />
          {rows.length > 1 && !isSelecting && (
            <Stack gap="sm" align="flex-start">
              <Muted text={t('eax_hold_to_select')} />
              <Button
                look="outlined"
                color={C.info}
                icon="checkbox-outline"
                label={t('eax_select')}
                onPress={() => setSelecting(true)}
              />
            </Stack>
          )}
        </>
      }
      empty={
        stage === 'all'
          ? {
              icon: 'document-text-outline',
              title: t('eax_no_applications_yet'),
              body: t('eax_when_people_apply_to_this'),
            }
          : {
              icon: stage === 'pending' ? 'checkmark-done-outline' : 'document-text-outline',
              title: t(stage === 'pending' ? 'eax_all_caught_up' : 'eax_nobody_at_this_stage'),
              body: t('eax_try_another_stage'),
              action: { label: t('eax_see_all'), onPress: () => setStage('all') },
            }
      }
      footer={
        isSelecting && (
          <Stack grow gap="xs">
            <Row>
              <Text grow weight={900} accessibilityLiveRegion="polite">
                {t('easx_selected', { size: selected.length })}
              </Text>
              <Tap center label={a11yLabel('a11y_close')} onPress={() => select([])}>
                <Icon name="close" />
              </Tap>
            </Row>
            <Row gap="md" align="stretch">
              <Button
                grow
                padX="sm"
                look="outlined"
                color={COLOR.danger}
                icon="close-circle-outline"
                label={t('eax_decline')}
                disabled={move.busy || selected.length === 0}
                onPress={decline}
              />
              <Button
                grow
                padX="sm"
                color={C.info}
                icon="bookmark"
                label={t('eax_shortlist')}
                busy={move.busy}
                disabled={selected.length === 0}
                onPress={() => move.run('shortlisted')}
              />
            </Row>
          </Stack>
        )
      }
    />
  );
}

type RowProps = {
  row: InboxApplication /** Not given unless a selection is being made. */;
  isSelected?: boolean;
  onPress(): void;
  onHold(): void;
};

/**
 * The row keeps no state: ticks live in Applicants, which decides what a press does and passes it
 * in.
 */
function ApplicantRow({ row, isSelected, onPress, onHold }: RowProps) {
  const t = useText();
  const { lang } = useLanguage();
  // The prop has three states. Undefined means no selection, with a chevron of size 18; false is
  // an unticked box and true a ticked one, both of size 26. Testing for truth instead would make
  // an unticked row look as if no selection were going on.
  const isSelecting = isSelected !== undefined;
  return (
    <Tap
      row
      gap="md"
      pad="md"
      radius={RADIUS.card}
      background={isSelected ? C.primarySoft : COLOR.surface}
      border={isSelected ? C.primary : row.is_new ? C.primaryTint : COLOR.line}
      selected={isSelected}
      onPress={withTap(onPress)}
      {...heldAction(t('eax_select_one'), onHold)}
      style={{ marginBottom: 10 }}
    >
      <Avatar name={row.applicant_name} uri={row.applicant_avatar} size={48} />
      <Stack grow gap="xs">
        <Row gap="sm">
          {row.is_new && <Icon name="ellipse" size={9} color={C.primary} />}
          <Text grow weight={900} lines={1}>
            {row.applicant_name || t('eax_worker')}
          </Text>
          <Text size="label" tone="body">
            {timeAgo(row.applied_at, lang)}
          </Text>
        </Row>
        <Text size="meta" leading={1.45} tone="body" lines={2}>
          {row.cover_note || t('eax_no_note_open_their_card')}
        </Text>
        <Row gap="sm" wrap justify="space-between">
          <StatusPill status={row.status} />
          {!isSelecting && (
            <Text size="label" weight={800} color={C.primaryDark}>
              {t('eax_view_card')}
            </Text>
          )}
        </Row>
      </Stack>
      <Icon
        name={isSelected ? 'checkbox' : isSelecting ? 'square-outline' : 'chevron-forward'}
        size={isSelecting ? 26 : 18}
        color={isSelected ? C.primary : COLOR.muted}
      />
    </Tap>
  );
}
