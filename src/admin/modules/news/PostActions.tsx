/*
 * Offers the moderation actions for one news post and carries out the chosen one. Approving,
 * flagging, pinning and unpinning are sent at once, a ban asks for confirmation first, and a note
 * or a removal replaces the action list with a form for its text. All of them end in the same
 * write, which sends the request, closes the sheet and then reports the result.
 */
import { useState } from 'react';
import { adminBanNewsAuthor, adminModerateNewsPost, type NewsPostAdminRow } from '@/lib/api/admin/news';
import { orThrow } from '@/lib/api/result';
import { formatAge } from '@/lib/values/ages';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { RuledList } from '../../kit/RuledList';
import { Sheet } from '../../kit/Sheet';
import { FormDialog } from '../frame/FormDialog';
import { usePageWrite } from '../frame/ModulePage';

/**
 * The keys are both the row ids and the action names sent to the server, and their order is the
 * order of the list.
 */
const POST_ACTIONS = {
  approve: '✅ Approve / Clear Flags',
  flag: '🔶 Mark Under Review',
  add_note: '📝 Add Community Note',
  pin: '📌 Pin Post (7 days)',
  unpin: '📌 Unpin Post',
  remove: '🗑 Remove Post',
  ban_user: '🚫 News-Ban Author',
};
type Action = keyof typeof POST_ACTIONS;
/**
 * For these actions the post is sent along as the admin saw it; the others leave it out.
 */
const DECIDES: Action[] = ['approve', 'flag', 'remove'];

/**
 * Covers the actions whose result message is built from a verb. Notes, removals and bans have
 * their wording in send, so a new action needs either an entry here or its own message there.
 */
const PAST_TENSE = { approve: 'approved', flag: 'flagged', pin: 'pinned', unpin: 'unpinned' };

/**
 * An action listed here needs a text before it can be sent. The keys also form the type of the
 * asking state, but choose names the two actions itself and has to be kept in step.
 */
const QUESTIONS = {
  add_note: {
    title: 'Add Community Note',
    hint: 'Add context that will show below the post. This will deduct 5 VedavOvod from the author.',
    placeholder: 'Enter context / fact-check note…',
  },
  remove: {
    title: 'Remove Post',
    hint: 'Enter the reason for removing this post. This will deduct 30 VedavOvod from the author and increment their forced deletion count. The author reads the reason.',
    placeholder: 'Reason for removal…',
  },
};

type Props = { post: NewsPostAdminRow; adminId: string; onClose(): void };

/** All that an admin does to a post and its author. After a failure the sheet stays, and a typed text with it. */
export function PostActions({ post, adminId, onClose }: Props) {
  // Null shows the list of actions; otherwise it names the action whose form is shown and which
  // Confirm will send.
  const [asking, setAsking] = useState<keyof typeof QUESTIONS | null>(null);
  const [text, setText] = useState('');

  // Performs one action and returns the sentence to show afterwards. A failed result is thrown by
  // orThrow, so a returned sentence means success.
  async function send(action: Action): Promise<string> {
    // A ban concerns the author and not the post, so it has its own call and returns before the
    // post moderation below.
    if (action === 'ban_user') {
      orThrow(await adminBanNewsAuthor(post.author_id));
      return 'User news-banned.';
    }
    // The one text box serves two fields. The action decides which of them gets the trimmed text,
    // and both are null for approve, flag, pin and unpin.
    const words = {
      note: action === 'add_note' ? text.trim() : null,
      reason: action === 'remove' ? text.trim() : null,
    };
    const { tr_delta } = orThrow(
      await adminModerateNewsPost({
        adminId,
        postId: post.id,
        action,
        seen: DECIDES.includes(action) ? post : undefined,
        ...words,
      }),
    );
    if (action === 'add_note') return 'Community note added.';
    return `Post ${action === 'remove' ? 'removed' : `${PAST_TENSE[action]} successfully`}. TR delta: ${tr_delta}`;
  }

  const write = usePageWrite(
    async (action: Action) => {
      // Must finish before the sheet closes: if it throws, onClose is skipped and the admin can
      // try again.
      const done = await send(action);
      onClose();
      tell('Done', done);
    },
    { title: 'Error', failed: 'Action failed.' },
  );

  // Decides what has to happen before an action is sent: a form, a confirmation or nothing. For a
  // note or a removal it only opens the form, and the form's Confirm starts the write later.
  async function choose(action: Action) {
    if (action === 'add_note' || action === 'remove') return setAsking(action);
    const message = `Ban ${post.author_name || 'this user'} from posting City News? They will receive a VedavOvod penalty.`;
    // The confirmation is asked for a ban alone, because the check on the action comes first and
    // stops the dialog from opening for the others.
    if (
      action === 'ban_user' &&
      !(await confirm({ title: 'News-Ban User?', message, yes: 'Ban', isDestructive: true }))
    )
      return;
    await write.run(action);
  }

  // At least 3 characters must remain after trimming, while the counter shows the untrimmed
  // length: two letters and a space read 3/500 and still cannot be sent. Closing the form closes
  // everything instead of going back to the list.
  if (asking) {
    const { title, hint, placeholder } = QUESTIONS[asking];
    return (
      <FormDialog
        title={title}
        submitLabel="Confirm"
        disabled={write.busy || text.trim().length < 3}
        onSubmit={() => write.run(asking)}
        onClose={onClose}
      >
        <AdminText>{hint}</AdminText>
        <FormField
          kind="area"
          maxLength={500}
          placeholder={placeholder}
          help={`${text.length}/500`}
          value={text}
          onChange={setText}
        />
      </FormDialog>
    );
  }
  // While a write is busy every row is disabled, so a second action cannot be started from the
  // list before the first has ended.
  return (
    <Sheet
      visible
      title={post.title || 'Post Actions'}
      sub={`By ${post.author_name || post.author?.full_name || 'Unknown'} • ${formatAge(post.created_at, 'en')}`}
      footer={<Button flex={1} kind="outline" label="Cancel" onPress={onClose} />}
      onClose={onClose}
    >
      <RuledList
        rows={Object.entries(POST_ACTIONS).map(([id, title]) => ({
          id,
          title,
          disabled: write.busy,
          onPress: () => choose(id as Action),
        }))}
      />
    </Sheet>
  );
}
