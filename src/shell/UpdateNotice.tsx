/*
 * Draws the update notice that UpdateGate loads once a policy calls for one. A 'hard' status fills
 * the screen with a modal whose one button leads to the update; any other gets a card that can be
 * put off. Both prefer the note that came with the policy over the app's own translated wording,
 * and both pass the policy's storeUrl to openStore. No state is kept here: the card goes away when
 * the caller's onLater takes it down.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useAnnounced } from '@/design/basics/useAnnounced';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/language/text';
import { COLOR, SHADOW, SPACE } from '@/design/theme/theme';
import { type KnownPolicy, openStore } from '@/lib/appVersion';
import { Modal } from '@/platform/Modal';
import { newVersionsComeFrom } from '@/platform/update';

type Props = { policy: KnownPolicy; onLater: () => void };

/**
 * Fixed once, when the module loads. It changes only icon and wording, from the store's to those
 * of a reload; the press calls openStore either way.
 */
const RELOADS = newVersionsComeFrom === 'reload';

export function UpdateNotice({ policy, onLater }: Props) {
  // Block gets no onLater, so nothing inside it can put the update off. UpdateGate has already
  // dropped 'ok' and a dismissed 'soft' before it renders this.
  return policy.status === 'hard' ? <Block policy={policy} /> : <Offer policy={policy} onLater={onLater} />;
}

/**
 * The reader's language wins, then English. With lang 'hi' and a note of { en: ' Please update ' }
 * the result is 'Please update'. With neither it is '', which is falsy, so the || at both callers
 * falls through to the translated text.
 */
const noteIn = ({ note }: KnownPolicy, lang: string) => String(note[lang] || note.en || '').trim();

function Block({ policy }: { policy: KnownPolicy }) {
  const { lang } = useLanguage();
  const t = useText();
  // The modal also draws beneath the status and navigation bars, so both insets are added to the
  // padding; without them the words or the button could end up under a bar.
  const { top, bottom } = useSafeAreaInsets();
  const { current, min, storeUrl } = policy;
  return (
    // No way to close it: the back button does nothing here.
    <Modal animationType="fade" statusBarTranslucent navigationBarTranslucent accessibilityLabel={t('upd_title')}>
      <Stack
        grow
        gap="lg"
        padX={24}
        background={COLOR.surface}
        style={{ paddingTop: top + SPACE.xl, paddingBottom: bottom + SPACE.xl }}
      >
        <ScrollView style={styles.words} contentContainerStyle={styles.centred}>
          <IconTile name="arrow-up-circle" size={96} iconSize={56} color={COLOR.brand} background={COLOR.brandTint} />
          <Text heading size="h1" weight={800} align="center">
            {t('upd_title')}
          </Text>
          <Text leading={1.45} tone="body" align="center" style={styles.body}>
            {noteIn(policy, lang) || t(RELOADS ? 'upd_body_reload' : 'upd_body')}
          </Text>
        </ScrollView>
        <Button
          size="large"
          icon={RELOADS ? 'refresh' : 'logo-google-playstore'}
          label={t(RELOADS ? 'upd_reload' : 'upd_button')}
          onPress={() => openStore(storeUrl)}
        />
        <Text size="label" tone="muted" align="center">
          {t('upd_version', { current, min })}
        </Text>
      </Stack>
    </Modal>
  );
}

function Offer({ policy, onLater }: Props) {
  const { lang } = useLanguage();
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  // Kept in one variable so that what is announced and what the card shows can't drift apart.
  const words = noteIn(policy, lang) || t('upd_soft');
  useAnnounced(words);
  return (
    <Card gap="sm" border={COLOR.brandBorder} style={[styles.card, { bottom: bottom + SPACE.md }]}>
      <Row gap="md">
        <Icon name="sparkles" tone="brand" />
        <Text grow size="label" weight={600} tone="body">
          {words}
        </Text>
      </Row>
      <Row wrap gap="md" justify="flex-end">
        <Button look="text" label={t('upd_later')} onPress={onLater} />
        <Button label={t(RELOADS ? 'upd_reload' : 'upd_button_short')} onPress={() => openStore(policy.storeUrl)} />
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({
  // A browser puts the focus on text that scrolls, and a frame around it.
  words: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.lg },
  body: { maxWidth: 420 },
  card: { position: 'absolute', left: SPACE.md, right: SPACE.md, ...SHADOW.lift },
});
