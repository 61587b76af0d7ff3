/*
 * Shows how the viewer and another person stand as friends and offers the steps that fit. The
 * status comes in with the profile and isn't altered here: a step that succeeds ends in finish,
 * which announces it and has the caller read the person again. Failures are thrown inside the
 * useAction callbacks, which are given the title and text for them.
 */
import { useNavigation } from '@react-navigation/native';
import { Button } from '@/design/basics/Button';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/profile';
import { COLOR } from '@/design/theme/theme';
import { blockUser } from '@/lib/api/chat/chatThreads';
import { removeFriend, respondToFriendRequest, sendFriendRequest } from '@/lib/api/chat/friendships';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import type { Person } from './readPerson';

/**
 * Lets a status pill fill the row in the places where other states have buttons.
 */
const BADGE = { grow: true, justify: 'center', padY: 'md', iconSize: 18, text: { size: 'body' } } as const;

/**
 * friendshipId may be absent. Answering a request and unfriending need it; sending a request and
 * blocking work without it.
 */
type Props = { userId: string; person: Person; friendshipId?: string; onChanged(): unknown };

export function FriendshipPanel({ userId, person: { profile, friendship }, friendshipId, onChanged }: Props) {
  const navigation = useNavigation();
  const t = useText();
  const status = profile.friendship_status;

  // Awaiting onChanged keeps the running step pending until the caller's new read has settled, so
  // the old buttons aren't released too early.
  async function finish(done: TextKey) {
    showAlert(t('ppx_done'), t(done));
    await onChanged();
  }
  // A refusal arrives as a result and not as an exception. orThrow turns it into one, so that
  // finish is skipped and no success is announced.
  async function take(step: Promise<unknown>, done: TextKey) {
    orThrow(await step);
    await finish(done);
  }
  const title = t('ppx_something_went_wrong');
  const request = useAction(
    async () => {
      // This status is the backend's answer to the request and hides the outer one, which still
      // describes the time before it.
      const { status } = orThrow(await sendFriendRequest(userId));
      // The other may have asked meanwhile.
      await finish(status === 'accepted' ? 'ppx_request_accepted' : 'ppx_friend_request_sent');
    },
    { title, failed: t('ppx_could_not_send_the_request') },
  );
  // Accept, decline and unfriend share this action and its busy flag, which disables both answer
  // buttons while either answer is under way. Without an id it only shows the failure text and
  // calls nothing.
  const change = useAction(
    (step: (id: string) => Promise<unknown>, done: TextKey) =>
      friendshipId ? take(step(friendshipId), done) : showAlert(title, t('ppx_please_try_again')),
    { title, failed: t('ppx_please_try_again') },
  );
  const respond = (action: 'accept' | 'decline', done: TextKey) =>
    change.run((id) => respondToFriendRequest(id, action), done);
  const isSure = (question: TextKey, message: TextKey, yes: TextKey) =>
    ask({ title: t(question), message: t(message), yes: t(yes), no: t('ppx_cancel'), isDestructive: true });

  // The question comes first, so a cancelled one leaves the friendship untouched.
  async function unfriend() {
    if (await isSure('ppx_unfriend', 'ppx_remove_this_friend', 'ppx_remove'))
      change.run(removeFriend, 'ppx_friend_removed');
  }
  // Anybody can be blocked. A friendship or a request ends with it, or they would be friends again after "Unblock".
  const blocking = useAction(
    async () => {
      // Without an id, `ended` stays null and blockUser does the work. With one, the block goes
      // through the friendship, and blockUser follows only if that friendship is gone. Any other
      // error is thrown, so that nobody is reported as blocked who isn't.
      const ended = friendshipId ? await respondToFriendRequest(friendshipId, 'block') : null;
      // The other may have taken the request back meanwhile.
      if (!ended || (!ended.ok && ended.error === 'friendship_not_found')) await blockUser(userId);
      else orThrow(ended);
      await finish('ppx_user_blocked');
    },
    { title, failed: t('ppx_please_try_again') },
  );
  async function block() {
    if (await isSure('ppx_block_user', 'ppx_this_user_won_t_be', 'ppx_block')) blocking.run();
  }
  // full_name may be null, while the route takes a missing name as undefined.
  const chat = () =>
    navigation.navigate('FriendChat', { userId, friendshipId, friendName: profile.full_name ?? undefined });

  // The status picks the row. A declined request can be sent again, and a pending one shows a pill
  // to whoever asked and two answers to the other. Once blocked, a pill is all that remains, with
  // neither unfriend nor block below it.
  return (
    <Stack gap="sm">
      <Row gap="sm" align="stretch">
        {(status === 'none' || status === 'declined') && (
          <Button
            grow
            icon="person-add"
            label={t('ppx_add_friend')}
            busy={request.busy}
            onPress={() => request.run()}
          />
        )}
        {status === 'pending' &&
          (friendship?.is_requester ? (
            <Pill {...BADGE} icon="time-outline" label={t('ppx_request_sent')} />
          ) : (
            <>
              <Button
                grow
                icon="checkmark"
                label={t('ppx_accept')}
                disabled={change.busy}
                onPress={() => respond('accept', 'ppx_request_accepted')}
              />
              <Button
                grow
                look="outlined"
                color={COLOR.ink}
                label={t('ppx_decline')}
                disabled={change.busy}
                onPress={() => respond('decline', 'ppx_request_declined')}
              />
            </>
          ))}
        {status === 'accepted' && (
          <>
            <Pill {...BADGE} tone="success" icon="people" label={t('ppx_friends')} />
            <Button grow icon="chatbubble" label={t('ppx_chat')} onPress={chat} />
          </>
        )}
        {status === 'blocked' && <Pill {...BADGE} tone="danger" icon="ban" label={t('ppx_blocked')} />}
      </Row>
      {status === 'accepted' && (
        <Button look="outlined" color={COLOR.body} label={t('ppx_unfriend')} onPress={unfriend} />
      )}
      {status !== 'blocked' && (
        <Button
          look="text"
          color={COLOR.danger}
          label={t('ppx_block')}
          text={{ size: 'meta' }}
          busy={blocking.busy}
          onPress={block}
        />
      )}
    </Stack>
  );
}
