/*
 * Lists the requests and offers that the signed-in person has put on the job board, and lets them
 * close one that is still live. `useTabRows` reads the rows; closing a request goes through
 * `useAction` and then reloads both the list and the tab counts. How a card looks depends on two
 * things: which side the row is on, and whether it is open, has run out or was closed.
 */
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { cityName } from '@/lib/api/city';
import { type JobRequestRow, v3CloseRequest, v3MyRequests } from '@/lib/api/jobs/board';
import { rightNow } from '@/lib/clock';
import { groupLabel } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { formatAge } from '@/lib/values/ages';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useCity } from '@/state/CityProvider';
import { RequestWords, requestLines } from '../board/RequestWords';
import { CardList } from '../kit/CardList';
import { Age, OpeningCard } from '../kit/cardParts';
import { C, Chip, GhostButton, T } from '../kit/jobsKit';
import { type TabProps, useTabRows } from './useTabRows';

export function BoardTab({ onChanged }: TabProps) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const cityId = useCity().selectedCity?.id;
  const { rows, reload } = useTabRows(v3MyRequests, onChanged);
  return (
    <CardList
      rows={rows}
      card={(row) => <MyRequest row={row} reload={reload} />}
      empty={{
        icon: 'megaphone-outline',
        title: t('mjx_you_haven_t_posted_anything'),
        body: t('mjx_work_the_categories_don_t'),
        ctaLabel: t('mjx_open_the_board'),
        onCta: () => navigate('JobRequestBoard', { cityId }),
      }}
    />
  );
}

function MyRequest({ row, reload }: { row: JobRequestRow; reload: () => Promise<unknown> }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const { selectedCity } = useCity();
  // The reload is part of the action, so it runs only after the request has been closed, and an
  // error in either step ends up under the same title.
  const close = useAction(() => v3CloseRequest(row.id).then(reload), { title: t('mjx_could_not_do_that') });
  // Any other `side` is treated as an offer of work, both in the words and in the board that the
  // card opens.
  const needsHelp = row.side === 'need_help';
  // A row can still say 'open' after its time has run out, so the date is checked as well. The
  // very moment of expiry already counts as over. This is worked out on render, not by a timer.
  const isOver = Date.parse(row.expires_at) <= rightNow();
  const isOpen = row.status === 'open' && !isOver;
  const liveState = needsHelp ? 'mjx_your_request_live' : 'mjx_your_offer_live';
  // Three outcomes: open and in time reads as live, open but past its date as ended, and every
  // other status as closed. The icon of the chip follows the same split.
  const state = t(isOpen ? liveState : row.status === 'open' ? 'mjx_ended' : 'mjx_closed');
  // Only the selected city's name is at hand, so a row from another city shows its `city_id`.
  // Facts that don't apply come out falsy and are filtered away before joining; with a
  // `reply_count` of 0 no replies are mentioned.
  const facts = [
    selectedCity && selectedCity.id === row.city_id ? cityName(selectedCity, lang) : row.city_id,
    row.suggested_group && `${t('mjx_filed_under')} ${groupLabel(row.suggested_group, lang)}`,
    row.reply_count && `${row.reply_count} ${t('mjx_replies')}`,
  ];
  return (
    <OpeningCard
      accent={needsHelp ? C.hire : C.primary}
      spoken={[...requestLines(row, lang), state, formatAge(row.created_at, lang)]}
      onPress={() => navigate('JobRequestBoard', { cityId: row.city_id, side: needsHelp ? 'need_help' : 'want_work' })}
      top={
        <>
          {isOpen ? (
            <Chip size="sm" tone="success" icon="megaphone" label={state} />
          ) : (
            <Chip size="sm" icon={row.status === 'open' ? 'time-outline' : 'checkmark'} label={state} />
          )}
          <Age of={row.created_at} />
        </>
      }
      body={<RequestWords row={row} lines={2} />}
    >
      <Text {...T.meta}>{facts.filter(Boolean).join(' · ')}</Text>
      {isOpen && (
        <GhostButton
          tone="success"
          icon="checkmark-done"
          label={t('mjx_close_i_found_someone')}
          loading={close.busy}
          onPress={close.run}
        />
      )}
    </OpeningCard>
  );
}
