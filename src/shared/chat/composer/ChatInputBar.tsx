/*
 * Takes a message as typed text, a picked file or a recorded clip, and hands it on to be sent.
 * Text and clips pass through `oneAtATime` and share its lock, so neither starts while the other
 * is under way; files go through `attach` with a busy flag of their own. Failures are caught here:
 * text returns to the field, a clip is offered for another try, and a file is let go.
 */
import { type Dispatch, type SetStateAction, useEffect, useRef, useState } from 'react';
import { Busy } from '@/design/basics/Busy';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/chat';
import type { Glyph } from '@/design/theme/icons';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { MAX_MESSAGE_LENGTH } from '@/lib/api/chat/chatService';
import type { MessageRow } from '@/lib/chat/chatModel';
import { hasScamWord } from '@/lib/chat/scamWords';
import { uploadAndSendVoice } from '@/lib/voice/voiceMessages';
import { createWriteKey } from '@/lib/writeKey';
import { DangerStrip } from '../DangerStrip';
import { LINE_ABOVE } from '../dividers';
import { ComposerRow } from './ComposerRow';
import { HoldToRecord, type NotRecorded } from './HoldToRecord';
import { offerRetry } from './offerRetry';
import { type Attachment, type AttachmentSource, pickAttachment } from './pickAttachment';

type VoiceNote = Parameters<typeof uploadAndSendVoice>[0];

type Props = {
  /** A rejection means "not sent", and the text comes back. The host tells the person why. */
  onSend?(text: string): Promise<unknown>;
  /**
   * A rejection ends the busy look. The file isn't kept, so it has to be picked again.
   */
  onSendMedia?(file: Attachment): Promise<unknown>;
  /**
   * True on each change of the text; false once typing has paused for `TYPING_ENDS_MS`, and at
   * once on sending.
   */
  onTypingChange?(isTyping: boolean): void;
  onVoiceSent?(row: MessageRow): void;
  onNotRecorded?(why: NotRecorded): void;
  /**
   * The mic needs both this and the thread id, and is disabled while either is missing.
   */
  voiceModule?: VoiceNote['module'];
  voiceThreadId?: string | null;
  /** In place of storing the clip in the thread. */
  sendVoice?(note: VoiceNote): Promise<MessageRow>;
  disabled?: boolean;
  placeholder?: string;
  showAttachment?: boolean;
  showVoice?: boolean;
  /** False between people who know each other. */
  showScamCheck?: boolean;
  maxLength?: number;
  /** Read once. To edit a message, give the bar another `key`. */
  defaultValue?: string;
  /** For a host that reads the text too, or keeps it while the bar is away. */
  draft?: [string, Dispatch<SetStateAction<string>>];
  sendIcon?: Glyph;
  sendLabel?: string;
  sendColor?: string;
};

const TYPING_ENDS_MS = 2000;
const SOURCES = [
  { source: 'gallery', icon: 'image', label: 'a11y_photo' },
  { source: 'camera', icon: 'camera', label: 'a11y_camera' },
  { source: 'document', icon: 'document-text', label: 'a11y_attach_file' },
] as const;

const log = (what: string, error: unknown) => console.warn(`[ChatInputBar] ${what}:`, (error as Error).message);

/** The bar in which a message is written: text, photos, documents and voice notes. It knows no thread. */
export function ChatInputBar({ onSend, onSendMedia, onTypingChange, voiceModule, voiceThreadId, ...props }: Props) {
  const {
    disabled = false,
    showAttachment = true,
    showVoice = true,
    showScamCheck = true,
    sendVoice = uploadAndSendVoice<MessageRow>,
  } = props;
  const t = useText();
  const { lang } = useLanguage();
  const footPadding = useFooterPadding(8, 0);
  // Called even when a draft is given, as a hook can't be conditional. With a draft this state
  // lies idle and `defaultValue` has no effect.
  const ownText = useState(props.defaultValue ?? '');
  const [text, setText] = props.draft ?? ownText;
  const [sending, setSending] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isAttaching, setAttaching] = useState(false);
  // Kept for the bar's whole life, so a retry asks the same key maker with the same uri as the
  // first try did.
  const [clipKey] = useState(createWriteKey);
  // Stands beside `sending` because a ref changes at once: two presses before the next render
  // would both still read the old state. The state is there for the look.
  const isSending = useRef(false);
  const typingEnd = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this the timer could still call the host after the bar is gone.
  useEffect(() => () => clearTimeout(typingEnd.current), []);

  // Each change restarts the wait: with keys at 0 and 1.5 seconds, the host hears false at 3.5.
  function type(typed: string) {
    setText(typed);
    onTypingChange?.(true);
    clearTimeout(typingEnd.current);
    typingEnd.current = setTimeout(() => onTypingChange?.(false), TYPING_ENDS_MS);
  }

  // A call made while another is running is dropped, not queued. `finally` frees the lock after a
  // failure too, and lets the rejection through to the caller, which `sendClip` builds on.
  async function oneAtATime(send: () => Promise<void>) {
    if (isSending.current) return;
    isSending.current = true;
    setSending(true);
    await send().finally(() => {
      isSending.current = false;
      setSending(false);
    });
  }

  const sendText = () =>
    oneAtATime(async () => {
      const sent = text.trim();
      if (!sent) return;
      // Emptied before the wait, so that the next message can be written while this one is on its
      // way.
      setText('');
      onTypingChange?.(false);
      // Caught inside the lock, so a failed text never rejects to the caller. If "Hi" fails after
      // "Are you" was begun, the field holds "Hi" on one line and "Are you" on the next.
      await onSend?.(sent).catch((error) => {
        log('send error', error);
        // On a slow network somebody may have started the next message already.
        setText((begun) => (begun ? `${sent}\n${begun}` : sent));
      });
    });

  const sendClip = (clip: Pick<VoiceNote, 'uri' | 'durationMs'>): Promise<void> =>
    oneAtATime(async () => {
      // Ends quietly, with no row and no error.
      if (!voiceModule || !voiceThreadId) return;
      const row = await sendVoice({
        messageId: clipKey.of(clip.uri),
        module: voiceModule,
        threadId: voiceThreadId,
        ...clip,
      });
      props.onVoiceSent?.(row);
    }).catch((error) => {
      log('mic send', error);
      // The lock is free by now, since `finally` ran before this `catch`. The retry goes through
      // `sendClip` again, so it is dropped if something else is being sent at that moment.
      offerRetry(error, lang, () => sendClip(clip));
    });

  // Doesn't take the lock, so text can be sent while a file is still uploading.
  async function attach(source: AttachmentSource) {
    setMenuOpen(false);
    try {
      const file = await pickAttachment(source);
      // The busy look starts only once there is a file, not while the picker is open. Without one,
      // nothing is sent.
      setAttaching(Boolean(file));
      if (file) await onSendMedia?.(file);
    } catch (error) {
      if (source !== 'document') log(source === 'camera' ? 'camera error' : 'image pick error', error);
    }
    // Reached after success and failure alike, because the `catch` doesn't throw again.
    setAttaching(false);
  }

  // The scam strip only warns; sending goes on as usual. The mic is drawn only while the field is
  // blank. As sending empties the field at once, the mic comes back early but stays disabled until
  // the send is over.
  return (
    <Stack background={COLOR.surface} style={LINE_ABOVE}>
      {showScamCheck && hasScamWord(text) && (
        <DangerStrip size={10} radius={0} text={t('x_chat_input_bar_scam_check_advance_token_payments')} />
      )}
      {isMenuOpen && (
        <Row gap="xl" padX="lg" style={{ paddingTop: 10 }}>
          {SOURCES.map(({ source, icon, label }) => (
            <Tap
              key={source}
              center
              radius={RADIUS.chip}
              background={COLOR.brandTint}
              label={a11yLabel(label)}
              onPress={() => attach(source)}
            >
              <Icon name={icon} size={22} tone="brandDeep" />
            </Tap>
          ))}
        </Row>
      )}
      <ComposerRow
        value={text}
        onChangeText={type}
        editable={!disabled}
        maxLength={props.maxLength ?? MAX_MESSAGE_LENGTH}
        placeholder={props.placeholder ?? t('cibx_placeholder')}
        onSend={sendText}
        send={{ icon: props.sendIcon, label: props.sendLabel, color: props.sendColor }}
        {...{ sending, footPadding }}
        attach={
          showAttachment && (
            <Tap
              center
              label={a11yLabel(isMenuOpen ? 'a11y_close' : 'a11y_attach')}
              busy={isAttaching}
              disabled={disabled}
              onPress={() => setMenuOpen(!isMenuOpen)}
            >
              {isAttaching ? (
                <Busy color={COLOR.brandDeep} />
              ) : (
                <Icon name={isMenuOpen ? 'close' : 'add'} size={26} tone={isMenuOpen ? 'muted' : 'brand'} />
              )}
            </Tap>
          )
        }
        mic={
          showVoice &&
          !text.trim() && (
            <HoldToRecord
              disabled={disabled || sending || !voiceModule || !voiceThreadId}
              onClip={sendClip}
              onNotRecorded={props.onNotRecorded}
            />
          )
        }
      />
    </Stack>
  );
}
