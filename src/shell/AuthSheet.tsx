import { useEffect, useRef } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/signInSheet';
import { useAccessibility } from '@/design/theme/accessibility';
import { useHasLargeLetters, useWordWidth } from '@/design/theme/textScale';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { useAuth } from '@/state/AuthProvider';
import type { navigationRef } from './navigationRef';

const MODULES = [
  { label: 'sheet_module_news', ...MODULE.news },
  { label: 'sheet_module_rentals', ...MODULE.rentals },
  { label: 'sheet_module_jobs', ...MODULE.jobs },
  { label: 'sheet_module_mkt', ...MODULE.market },
  { label: 'sheet_module_events', ...MODULE.events },
] as const;

/** Invites guests to sign in: once when the app starts, and in front of whatever needs an account. */
export function AuthSheet({ navRef }: { navRef: typeof navigationRef }) {
  const { sheetState, closeSheet, markSheetSkipped, consumeIntent } = useAuth();
  const { visible } = sheetState;
  const isLaunch = sheetState.mode === 'launch';
  const { lang, setLang } = useLanguage();
  const t = useText();
  const wordWidth = useWordWidth('title', 1.3);
  const { tap } = useAccessibility();
  // The way past the sheet stays in sight on a small phone, too.
  const isTight = useHasLargeLetters();
  const title = t(isLaunch ? 'sheet_launch_title' : 'sheet_gate_title');

  const leaving = useRef(false);
  useEffect(() => {
    if (visible) leaving.current = false;
  }, [visible]);
  const leaveFor = (screen: 'Auth' | 'Onboarding') => {
    if (leaving.current) return;
    leaving.current = true;
    closeSheet();
    setTimeout(() => navRef.navigate(screen, undefined, { pop: true }), 0);
  };
  const turnAway = () => {
    if (isLaunch) return markSheetSkipped();
    closeSheet();
    consumeIntent();
  };

  return (
    <SafeBottomSheet visible={visible} onClose={turnAway} label={title} showCloseButton={false}>
      <Stack gap={isTight ? 'sm' : 'lg'}>
        <Row wrap gap="sm">
          <IconTile name="location" size={34} radius={RADIUS.sm} background={COLOR.brandTint} />
          <Stack grow style={{ flexBasis: wordWidth }}>
            <Text size="title" weight={900}>
              Nuvato
            </Text>
            <Text size="label" weight={700} tone="brandDeep">
              {t('sheet_tagline')}
            </Text>
          </Stack>
          <Button
            look="outlined"
            color={COLOR.body}
            icon="globe-outline"
            iconSize={14}
            label={t('astx_switch_to')}
            a11y={`${t('sheet_lang_hint')}: ${t('astx_switch_to')}`}
            text={{ size: 'label', weight: 700 }}
            padX="md"
            least={Math.round(0.72 * tap)}
            hitSlop={8}
            radius={RADIUS.chip}
            onPress={() => setLang(lang === 'hi' ? 'en' : 'hi')}
          />
        </Row>
        <Stack gap="sm">
          <Text heading size={isTight ? 'title' : 'h2'} weight={900}>
            {title}
          </Text>
          <Text leading={1.5} tone="body">
            {t(isLaunch ? 'sheet_launch_sub' : 'sheet_gate_sub')}
          </Text>
        </Stack>
        {isLaunch && (
          <Row wrap gap="sm">
            {MODULES.map(({ label, icon, tint, dark }) => (
              <Pill
                key={label}
                label={t(label)}
                icon={icon}
                iconSize={16}
                color={dark}
                background={tint}
                padX="md"
                padY="sm"
              />
            ))}
          </Row>
        )}
        <Stack gap="md">
          <Button
            icon="log-in-outline"
            label={t('sheet_primary')}
            text={{ size: 'title' }}
            onPress={() => leaveFor('Auth')}
          />
          <Button
            look="outlined"
            color={COLOR.ink}
            icon="person-add-outline"
            label={t('sheet_secondary')}
            text={{ size: 'title' }}
            onPress={() => leaveFor('Onboarding')}
          />
          {isLaunch && (
            <Row center gap="xs">
              <Icon name="shield-checkmark-outline" size={13} tone="successDark" />
              <Text shrink size="label" tone="muted">
                {t('sheet_safe_footer')}
              </Text>
            </Row>
          )}
          <Button
            look="text"
            color={COLOR.muted}
            label={t(isLaunch ? 'sheet_skip' : 'sheet_later')}
            text={{ size: 'title', weight: 700 }}
            onPress={turnAway}
          />
        </Stack>
      </Stack>
    </SafeBottomSheet>
  );
}
