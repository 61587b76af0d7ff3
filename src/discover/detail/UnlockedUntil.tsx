import { useEffect, useReducer } from 'react';
import { Standing } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import { formatUnlockCountdown } from './unlockCountdown';

const MINUTE_MS = 60_000;

/** How long what has been paid for stays unlocked. */
export function UnlockedUntil({ until }: { until: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const clock = setInterval(redraw, MINUTE_MS);
    return () => clearInterval(clock);
  }, []);
  const { text, expiresOn, expired } = formatUnlockCountdown(until, lang);
  if (!text || expired) return null;
  return (
    <Standing
      icon="lock-open"
      tone="success"
      title={t('dd_unlocked_left', { time: text })}
      body={t('dd_relocks', { date: expiresOn })}
    />
  );
}
