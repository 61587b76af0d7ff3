/*
 * Lays out two numbered cards, one that mails a reset link and one that leads to support. The
 * reset form keeps its own state, so the page around it holds none and the cards don't affect each
 * other. A press on its button runs through the address check, then through the action around
 * `sendResetLink`, and comes back as one outcome that picks the field error or a banner. The
 * support card hands a mail link to `openLink` and falls back to an alert.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { EMAIL_AUTOFILL } from '@/design/basics/inputPresets';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Banner, Field, PrimaryButton, SecondaryButton } from '@/design/forms/onboardingUi';
import { useText } from '@/design/texts/accounts';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { useAction } from '@/lib/loading/useAction';
import { sendResetLink } from '@/lib/session/passwordReset';
import { SUPPORT_EMAIL } from '@/lib/settings';
import { showAlert } from '@/platform/alert';
import { openLink } from '@/platform/openLink';
import { AccountHeader, AccountPage } from '../AccountPage';
import { isEmail } from './useSignIn';

/** The ways back into an account: a new password by mail or, without the mailbox, by the support team. */
export function LostBothScreen() {
  const navigation = useNavigation();
  const t = useText();

  async function onOpenTicket() {
    // Spaces can't stand raw in a link, so the subject is encoded and arrives as
    // "Account%20Recovery%20Request". It stays English whatever language the app is in.
    const opened = await openLink(`mailto:${SUPPORT_EMAIL}?subject=${encodeURIComponent('Account Recovery Request')}`);
    // The alert carries the address itself, so people can still write from another device or
    // program.
    if (!opened) showAlert(t('lb_mail_fallback_title'), SUPPORT_EMAIL);
  }

  return (
    <AccountPage
      gap="lg"
      header={
        <AccountHeader onBack={() => navigation.goBack()}>
          <Text size="title" weight={700} align="center">
            {t('x2_lost_both_account_help')}
          </Text>
        </AccountHeader>
      }
    >
      <Text heading size="h2" leading={1.35} weight={800}>
        {t('lb_hero_title')}
      </Text>
      <Text leading={1.5} tone="body">
        {t('lb_hero_sub')}
      </Text>
      <Step number={1} title={t('lb_step1')} text={t('lb_step1_sub')}>
        <ResetForm />
      </Step>
      <Step number={2} title={t('lb_step2')} text={t('lb_step2_sub')}>
        <SecondaryButton
          label={t('lb_open_ticket')}
          icon="mail-open-outline"
          onPress={onOpenTicket}
          style={styles.action}
        />
        {/* A browser without a mail program does nothing, and doesn't say so. */}
        <Text selectable tone="body" align="center">
          {SUPPORT_EMAIL}
        </Text>
      </Step>
      <Row gap="md" pad="lg" align="flex-start" radius={RADIUS.sm} background={COLOR.successTint}>
        <Icon name="shield-checkmark-outline" size={18} tone="success" />
        <Text grow leading={1.5} tone="body">
          {t('lb_fineprint')}
        </Text>
      </Row>
    </AccountPage>
  );
}

type StepProps = { number: number; title: string; text: string; children: ReactNode };

function Step({ number, title, text, children }: StepProps) {
  return (
    <Card gap="sm" border={COLOR.lineStrong}>
      <Row gap="md">
        <Pill tone="brand" label={number} padX={10} text={{ size: 'title' }} />
        <Text heading grow size="title" weight={800}>
          {title}
        </Text>
      </Row>
      <Text leading={1.5} tone="body">
        {text}
      </Text>
      {children}
    </Card>
  );
}

function ResetForm() {
  const t = useText();
  const [typed, setTyped] = useState('');
  // One value instead of three flags, so two messages can't show at once. Undefined means there is
  // nothing to report.
  const [outcome, setOutcome] = useState<'invalid' | 'sent' | 'failed'>();
  const send = useAction(
    async (email: string) => {
      const error = await sendResetLink(email);
      // `sendResetLink` hands its error back as a value. Without this throw the action would end
      // normally and `onSendReset` would report a link as sent.
      if (error) throw error;
    },
    { inline: true, failed: t('lb_err_send') },
  );

  async function onSendReset() {
    const email = typed.trim().toLowerCase();
    if (!isEmail(email)) return setOutcome('invalid');
    // Takes the last banner away before the new attempt, or an old success would stand there while
    // the next mail is on its way.
    setOutcome(undefined);
    setOutcome((await send.run(email)) ? 'sent' : 'failed');
  }

  return (
    <>
      <Field
        {...EMAIL_AUTOFILL}
        label={t('lb_email_label')}
        icon="mail-outline"
        placeholder="name@example.com"
        maxLength={254}
        value={typed}
        onChangeText={(email) => {
          setTyped(email);
          // Errors speak of the old text and go at the first keystroke. The note that a link was
          // sent stays, because it remains true.
          if (outcome !== 'sent') setOutcome(undefined);
        }}
        editable={!send.busy}
        error={outcome === 'invalid' ? t('lb_err_email') : undefined}
      />
      <Banner type="err" text={outcome === 'failed' ? send.failure : undefined} />
      <Banner type="ok" text={outcome === 'sent' ? t('lb_reset_sent') : undefined} />
      <PrimaryButton
        label={t('lb_send_reset')}
        icon="send-outline"
        busy={send.busy}
        onPress={onSendReset}
        style={styles.action}
      />
    </>
  );
}

const styles = StyleSheet.create({ action: { marginTop: SPACE.md } });
