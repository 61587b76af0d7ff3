/*
 * Offers three ways to share one thing: a message to chosen friends, a copied link, or the phone's
 * other apps. The ticked friendships are held here and edited by `FriendPicker`, and the footer
 * button sends to them. Each way reports its channel through `onShared` only after it has worked,
 * so the caller can count shares. Closing is left to the parent through `onClose`; copying the
 * link doesn't ask for it.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { CachedImage } from '@/design/media/CachedImage';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/common';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { shareText as shareWithApps } from '@/platform/share';
import { FriendPicker } from './FriendPicker';
import { type ShareCardMeta, sendToFriends } from './sendToFriends';

export type ShareChannel = 'friends' | 'copy_link' | 'external';

type Props = {
  title: string;
  subtitle?: string;
  thumb?: string | null;
  /** What other apps are given, with the link. */
  shareText: string;
  /**
   * Goes into all three: it is copied as it is, ends the message to friends, and is added to
   * `shareText` where that lacks it.
   */
  externalUrl: string;
  cardMeta: ShareCardMeta;
  onShared(channel: ShareChannel): void;
  onClose(): void;
};

const THUMB = { width: 40, height: 40, borderRadius: 10, alignSelf: 'center' } as const;

/** Shares anything with friends in the app, with other apps, or as a link. Draw it only while it is open. */
export function ShareSheet({ title, subtitle, thumb, shareText, externalUrl, cardMeta, onShared, onClose }: Props) {
  const t = useText();
  const [chosen, setChosen] = useState<string[]>([]);

  const send = useAction(async () => {
    // Empty parts are dropped, so a title without a subtitle gives two lines, the title and the
    // link, with no gap between them.
    const message = [title || 'Check this out on Nuvato', subtitle, externalUrl].filter(Boolean).join('\n');
    // Failures with single friends don't throw but lower the count. With 3 chosen and 2 reached,
    // `ok` is 2 and the message adds that 1 failed.
    const ok = await sendToFriends(chosen, message, cardMeta);
    // Closes whatever the count is, before any message appears. The code below still runs, since
    // it needs only values that it already holds.
    onClose();
    if (ok === 0) return showAlert(t('md_couldnt_send'), t('try_again'));
    onShared('friends');
    const v2 = ok < chosen.length ? t('share_some_failed', { n: chosen.length - ok }) : '';
    showAlert(t('fr_sent_tab'), t(byCount('x2_share_sheet_shared_with_friend', ok), { ok, v2 }));
  });

  async function copyLink() {
    // If the copy fails, nothing is announced or counted.
    if (!(await copyText(externalUrl))) return;
    showAlert(t('prof_copied'), t('x_share_sheet_link_copied_to_clipboard'));
    onShared('copy_link');
  }

  async function shareOutside() {
    // Many texts may hold the link already, and adding it again would send it twice.
    const message = shareText.includes(externalUrl) ? shareText : `${shareText}\n\n${externalUrl}`;
    // Null stands for a share that threw, which keeps the sheet open and counts nothing. Undefined
    // leads to copying the link instead. A plain false closes the sheet uncounted, and true counts
    // as "external" and closes it.
    const wasSent = await shareWithApps(message, title).catch(() => null);
    // A browser that can't share with other apps.
    if (wasSent === undefined) return copyLink();
    if (wasSent) onShared('external');
    if (wasSent !== null) onClose();
  }

  return (
    <Sheet
      visible
      title={t('share')}
      subtitle={[title && `“${title}”`, subtitle].filter(Boolean).join('\n')}
      action={thumb ? <CachedImage small source={{ uri: thumb }} style={THUMB} /> : undefined}
      onClose={onClose}
      footer={
        <Button
          icon="paper-plane"
          label={chosen.length ? t('x2_share_sheet_send_to', { selCount: chosen.length }) : t('share_select_friends')}
          disabled={chosen.length === 0}
          busy={send.busy}
          onPress={() => send.run()}
        />
      }
    >
      <Row gap="md" align="stretch">
        <Button grow look="outlined" padX="sm" icon="link" label={t('x_share_sheet_copy_link')} onPress={copyLink} />
        <Button
          grow
          look="outlined"
          padX="sm"
          icon="apps"
          label={t('x_share_sheet_other_apps')}
          onPress={shareOutside}
        />
      </Row>
      <Text heading weight={800} style={{ marginTop: 16, marginBottom: 8 }}>
        {t('x_share_sheet_send_to_nuvato_friends')}
      </Text>
      <FriendPicker chosen={chosen} onChange={setChosen} />
    </Sheet>
  );
}
