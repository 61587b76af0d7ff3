/*
 * Shows a modal that asks for consent before something is posted without a name. It keeps no
 * state: the parent decides when it is visible, hears of agreement or retreat through the two
 * callbacks, and has to hide it afterwards. A Hindi reader gets the Hindi wording first and
 * ANON_ACK_TEXT below it.
 */
import { Button } from '@/design/basics/Button';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR } from '@/design/theme/theme';
import { ANON_ACK_IN_HINDI, ANON_ACK_TEXT } from '@/lib/api/home/socialApi';

/**
 * `busy` goes to the agreeing button alone, so the text button for going back doesn't change while
 * the post is on its way.
 */
type Props = { visible: boolean; busy: boolean; onAgree(): void; onClose(): void };

/** Asked before every anonymous post. */
export function AnonymityNotice({ visible, busy, onAgree, onClose }: Props) {
  const t = useText();
  // Decides the look of ANON_ACK_TEXT too: under the Hindi wording it is a muted label, and by
  // itself it is the body text of the modal.
  const isHindi = useLanguage().lang === 'hi';
  const title = t('x_orv_composer_post_responsibly');
  return (
    <SafeModal visible={visible} label={title} showCloseButton={false} onClose={onClose}>
      <Stack gap="md" padY="sm">
        <IconTile name="shield-half" size={52} color={COLOR.danger} style={{ alignSelf: 'center' }} />
        <Text heading size="h3" weight={900} align="center">
          {title}
        </Text>
        {isHindi && (
          <Text size="meta" leading={1.5} tone="body">
            {ANON_ACK_IN_HINDI}
          </Text>
        )}
        <Text size={isHindi ? 'label' : 'meta'} leading={1.5} tone={isHindi ? 'muted' : 'body'}>
          {ANON_ACK_TEXT}
        </Text>
        <Button
          color={COLOR.danger}
          label={t('x_orv_composer_i_understand_accept_responsibility')}
          busy={busy}
          onPress={onAgree}
        />
        <Button look="text" color={COLOR.body} label={t('jcd_go_back')} onPress={onClose} />
      </Stack>
    </SafeModal>
  );
}
