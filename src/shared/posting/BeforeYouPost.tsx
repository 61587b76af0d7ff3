import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { ItemModule } from '@/constants/modules';
import { Button } from '@/design/basics/Button';
import { Row, Stack } from '@/design/basics/Stack';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/common';
import { getSignupConfig } from '@/lib/api/onboarding';
import { mayPostNow } from '@/lib/api/posting';
import { useItem } from '@/lib/loading/useItem';
import { useNcBalance } from '../credits/useNcBalance';
import { useMyLevel } from '../gates/useLevels';
import { useReloadOnReturn } from '../navigation/useReloadOnReturn';

const MINUTE_MS = 60_000;

type Props = {
  module: ItemModule;
  /** Credits that posting costs, as far as they are known. */
  cost?: number | null;
  /** Leads to the kind of post that costs nothing, where there is one. */
  onPostFree?(): void;
};

/** What would be refused at the end of a form is said at its beginning, with the way out. Otherwise it draws nothing. */
export function BeforeYouPost({ module, cost = 0, onPostFree }: Props) {
  return (
    <Stack accessibilityLiveRegion="polite">
      <Obstacle module={module} />
      {cost ? <Shortage cost={cost} onPostFree={onPostFree} /> : null}
    </Stack>
  );
}

function Obstacle({ module }: { module: ItemModule }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const answer = useItem(module, () => mayPostNow(module));
  useReloadOnReturn(answer);

  const { item, reload } = answer;
  const refused = item?.ok === false ? item : undefined;
  const wait = refused?.wait_minutes;
  // It counts down while the form is filled in.
  useEffect(() => {
    const timer = wait ? setTimeout(reload, MINUTE_MS) : undefined;
    return () => clearTimeout(timer);
  }, [wait, reload]);
  if (!refused) return null;

  const level = refused.needed_level;
  const why = friendlyError(new Error(`${refused.error}: ${refused.message}`, { cause: refused }), lang);
  return (
    <Stack gap="sm" padX="lg" padY="sm">
      <Note tone="warn" icon="time" text={wait ? `${why} ${t('ps_wait_meanwhile')}` : why} />
      {level ? (
        <Button
          look="outlined"
          label={t('md_verify_now')}
          onPress={() => navigation.navigate('VerifyAccount', { focusLevel: level === 1 ? 1 : 2 })}
        />
      ) : null}
    </Stack>
  );
}

function Shortage({ cost, onPostFree }: { cost: number; onPostFree?(): void }) {
  const t = useText();
  const navigation = useNavigation();
  const { balance } = useNcBalance();
  const level = useMyLevel();
  const isShort = balance !== null && balance < cost;
  const bonus = useItem(
    'bonus of level 2',
    isShort && level !== null && level < 2 ? async () => (await getSignupConfig()).welcomeBonusL2 : null,
  ).item;
  if (!isShort) return null;
  return (
    <Stack gap="sm" padX="lg" padY="sm">
      <Note tone="warn" icon="wallet" text={t('upx_short_body', { cost, balance })} />
      <Row wrap gap="sm">
        {onPostFree && <Button label={t('ps_post_free')} onPress={onPostFree} />}
        {bonus ? (
          <Button
            look="outlined"
            label={t('ps_verify_bonus', { n: bonus })}
            onPress={() => navigation.navigate('VerifyAccount', { focusLevel: 2 })}
          />
        ) : null}
        <Button look="outlined" label={t('ps_short_buy')} onPress={() => navigation.navigate('BuyCredits')} />
      </Row>
    </Stack>
  );
}
