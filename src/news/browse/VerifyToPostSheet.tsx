import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { useMyProfile } from '@/state/useMyProfile';

type Props = { visible: boolean; neededLevel: number; onVerify(): void; onClose(): void };

/** Tells somebody whose level is too low for news how far they are, and leads on. */
export function VerifyToPostSheet({ visible, neededLevel, onVerify, onClose }: Props) {
  const t = useText();
  const profile = useMyProfile();
  const { dark } = MODULE.news;
  return (
    <SafeBottomSheet visible={visible} label={t('cn_verify_title')} showCloseButton={false} onClose={onClose}>
      <Stack gap="md" padY="sm">
        <IconTile name="lock-closed" size={60} color={dark} style={{ alignSelf: 'center' }} />
        <Text heading size="h3" weight={900} align="center">
          {t('cn_verify_title')}
        </Text>
        <Text leading={1.45} tone="body" align="center">
          {t('cn_verify_sub')}
        </Text>
        <Stack gap="sm" pad="lg" radius={RADIUS.sm} background={COLOR.bg}>
          <Check label={t('cn_phone_verified')} isDone={Boolean(profile?.phone_verified)} />
          <Check label={t('cn_email_verified')} isDone={Boolean(profile?.email_verified)} />
          <Text weight={700}>{t('cn_level_hint', { have: profile?.verification_level ?? 0, need: neededLevel })}</Text>
        </Stack>
        <Button size="large" color={dark} label={`${t('cn_verify_now')} →`} onPress={onVerify} />
        <Button look="text" color={COLOR.body} label={t('cn_maybe_later')} onPress={onClose} />
      </Stack>
    </SafeBottomSheet>
  );
}

function Check({ label, isDone }: { label: string; isDone: boolean }) {
  const t = useText();
  const tone = isDone ? 'successDark' : 'dangerDark';
  return (
    <Row accessible gap="sm">
      <Icon name={isDone ? 'checkmark-circle' : 'close-circle'} size={18} tone={tone} />
      <Text grow weight={600} tone={tone}>
        {label}
      </Text>
      <Text size="meta" tone={tone}>
        {t(isDone ? 'cn_check_done' : 'cn_check_open')}
      </Text>
    </Row>
  );
}
