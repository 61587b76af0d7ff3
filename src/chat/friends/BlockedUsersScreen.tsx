/*
 * Lists the people the user has blocked and lets each be unblocked after a question. The screen
 * owns the loaded entries, and each card runs its own unblock action and reports back when it
 * succeeds. The screen then takes that entry out of its list without reading everything again.
 * Coming back to the screen reloads the list.
 */
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { blockUser } from '@/lib/api/chat/chatThreads';
import { type BlockedEntry, getBlockedUsers } from '@/lib/api/chat/friendships';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { CardList } from '../CardList';
import { PersonBlock } from './PersonBlock';
import { withCityNames } from './withCityNames';

export function BlockedUsersScreen() {
  const t = useText();
  // City names are looked up after the entries arrive and joined to them; the second argument
  // tells where the user sits in an entry.
  const blocked = useItem([], async () => withCityNames(await getBlockedUsers(), ({ user }) => user));
  useReloadOnReturn(blocked);
  // Edits the loaded list in place of a reload, so the card goes as soon as the unblock is done.
  const drop = (id: string) => blocked.change((entries) => entries.filter(({ user }) => user.id !== id));

  return (
    <Screen header={<AppHeader />} title={t('busx_blocked_users')} scroll={false}>
      <CardList
        rows={blocked.item ?? []}
        keyOf={({ user }) => user.id}
        draw={(entry) => <BlockedCard {...entry} onUnblocked={() => drop(entry.user.id)} />}
        refreshing={blocked.refreshing}
        onRefresh={blocked.refresh}
        otherwise={
          <LoadState
            status={blocked.status === 'ready' ? 'empty' : blocked.status}
            error={blocked.error}
            onRetry={blocked.reload}
            failed={{ title: t('fr_load_failed') }}
            empty={{
              icon: 'shield-checkmark-outline',
              color: COLOR.success,
              title: t('busx_no_blocked_users'),
              body: t('busx_you_haven_t_blocked_anyone'),
            }}
          />
        }
      />
    </Screen>
  );
}

/**
 * One loaded entry with its city, which may be unknown, and the callback that removes it from the
 * list.
 */
type CardProps = BlockedEntry & { cityName: string | null; onUnblocked(): void };

function BlockedCard({ blocked_at, user, cityName, onUnblocked }: CardProps) {
  const t = useText();
  const { lang } = useLanguage();
  // Each card has an action of its own, so unblocking one person makes only that card's button
  // busy.
  const unblock = useAction(
    async () => {
      // The `false` lifts the block. If this call rejects, the lines below are skipped, so the
      // card stays and no success is announced.
      await blockUser(user.id, false);
      onUnblocked();
      showAlert(t('busx_unblocked'), t('busx_unblocked_body', { name: user.full_name || t('fr_user') }));
    },
    { failed: t('errx_unblock') },
  );

  // The action starts only after a yes, so the button isn't busy while the question is open, and a
  // no changes nothing.
  async function confirm() {
    const message = t('busx_unblock_body', { name: user.full_name || t('busx_this_user') });
    if (await ask({ title: t('busx_unblock_user'), message, yes: t('busx_unblock') })) await unblock.run();
  }

  // The line with the date is left out when the time of blocking is absent.
  return (
    <Card border={COLOR.dangerTint}>
      <PersonBlock user={user} cityName={cityName}>
        {blocked_at && (
          <Text size="label" weight={700} tone="danger">
            {`${t('busx_blocked')}: ${formatDate(blocked_at, lang, { day: 'numeric', month: 'short', year: 'numeric' })}`}
          </Text>
        )}
      </PersonBlock>
      <Button
        look="tinted"
        color={COLOR.successDark}
        icon="lock-open-outline"
        label={t('busx_unblock')}
        busy={unblock.busy}
        onPress={confirm}
      />
    </Card>
  );
}
