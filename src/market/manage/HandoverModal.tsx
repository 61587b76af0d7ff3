import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { marketplaceHandoverIssueSecret, marketplaceHandoverVerifyCode } from '@/lib/api/market/offerSteps';
import { rightDate } from '@/lib/clock';
import { totpFromSecret } from '@/lib/handover/totpFromSecret';
import { useAction } from '@/lib/loading/useAction';
import { CodeBoxes, NO_DIGITS } from '@/shared/deals/CodeBoxes';
import { LiveCode } from '@/shared/deals/LiveCode';
import { MARKET } from '../deals/dealFacts';

type Props = { offerId: string; onClose(): void; onVerified(): unknown };
type View = { mode: 'menu' | 'enter' | 'verified' } | { mode: 'show'; generator: ReturnType<typeof totpFromSecret> };

/** One shows a code and the other types it in. The secret lives only while its code is on the screen. */
export function HandoverModal({ offerId, onClose, onVerified }: Props) {
  const t = useText();
  const [view, setView] = useState<View>({ mode: 'menu' });
  const toMenu = () => setView({ mode: 'menu' });
  const issue = useAction(
    async () => setView({ mode: 'show', generator: totpFromSecret(await marketplaceHandoverIssueSecret({ offerId })) }),
    { inline: true, failed: t('mm_code_create_failed') },
  );
  function onMatched() {
    setView({ mode: 'verified' });
    onVerified();
  }

  return (
    <Sheet visible title={t('mm_handover_code')} subtitle={t('mm_confirm_met')} onClose={onClose}>
      <Stack gap="md">
        {view.mode === 'menu' && (
          <>
            {issue.failure && <Failure text={issue.failure} />}
            <Button
              size="large"
              icon="eye"
              color={MARKET.dark}
              label={t('mm_show_my_code')}
              busy={issue.busy}
              onPress={() => issue.run()}
            />
            <Button
              size="large"
              look="outlined"
              icon="keypad"
              color={MARKET.dark}
              label={t('mm_enter_their_code')}
              disabled={issue.busy}
              onPress={() => setView({ mode: 'enter' })}
            />
            <InfoNote text={t('mm_code_how_to')} />
          </>
        )}
        {view.mode === 'show' && (
          <>
            <LiveCode generator={view.generator} periodSeconds={view.generator.period} color={MARKET.dark} />
            <Text align="center" tone="body">
              {t('mm_read_code_out', { s: view.generator.period })}
            </Text>
            <Button size="large" color={MARKET.dark} label={t('mm_done')} onPress={toMenu} />
          </>
        )}
        {view.mode === 'enter' && <TheirCode {...{ offerId, onMatched }} onBack={toMenu} />}
        {view.mode === 'verified' && (
          <>
            <Stack align="center" gap="sm" role="alert">
              <Icon name="checkmark-circle" size={64} tone="success" />
              <Text size="title" weight={800}>
                {t('mm_handover_confirmed')}
              </Text>
              <Text align="center" tone="body">
                {t('x_marketplace_manage_both_of_you_are_now')}
              </Text>
            </Stack>
            <Button size="large" color={COLOR.successDark} label={t('mm_close')} onPress={onClose} />
          </>
        )}
      </Stack>
    </Sheet>
  );
}

function TheirCode({ offerId, onMatched, onBack }: { offerId: string; onMatched(): void; onBack(): void }) {
  const t = useText();
  const [digits, setDigits] = useState(NO_DIGITS);
  const code = digits.join('');
  const verify = useAction(
    async () => {
      await marketplaceHandoverVerifyCode({ offerId, code, clientTs: rightDate().toISOString() });
      onMatched();
    },
    { inline: true, failed: t('mm_code_no_match') },
  );
  return (
    <>
      {verify.failure && <Failure text={verify.failure} />}
      <Text weight={700}>{t('mm_their_code')}</Text>
      <CodeBoxes
        digits={digits}
        onChange={setDigits}
        color={MARKET.dark}
        disabled={verify.busy}
        hasError={Boolean(verify.failure)}
      />
      <Button
        size="large"
        color={MARKET.dark}
        label={t('mm_verify_code')}
        disabled={code.length < 6}
        busy={verify.busy}
        onPress={() => verify.run()}
      />
      <Button look="text" color={MARKET.dark} label={t('mm_back')} disabled={verify.busy} onPress={onBack} />
    </>
  );
}

const Failure = ({ text }: { text: string }) => (
  <Stack role="alert" pad="md" radius={12} background={COLOR.dangerTint}>
    <Text tone="dangerDark">{text}</Text>
  </Stack>
);
