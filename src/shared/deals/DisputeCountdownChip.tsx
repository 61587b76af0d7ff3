import type { StyleProp, ViewStyle } from 'react-native';
import { Pill } from '@/design/basics/Pill';
import { COLOR } from '@/design/theme/theme';
import { type DealDispute, disputeCountdown } from './disputes';
import { useNow } from './useNow';

const TONES = {
  neutral: { background: COLOR.fill, border: COLOR.lineStrong, color: COLOR.body },
  warning: { background: COLOR.warnTint, border: COLOR.warn, color: COLOR.warn },
  urgent: { background: COLOR.dangerTint, border: COLOR.danger, color: COLOR.dangerDark },
  closed: { background: COLOR.escalatedTint, border: COLOR.escalated, color: COLOR.escalated },
};

type Props = { dispute?: DealDispute | null; uid?: string | null; lang?: string; style?: StyleProp<ViewStyle> };

/** Counts down the time that the accused has to reply. */
export function DisputeCountdownChip({ dispute, uid, lang = 'en', style }: Props) {
  const countdown = disputeCountdown(dispute, uid, lang, useNow(60_000));
  return (
    countdown && (
      <Pill {...TONES[countdown.tone]} icon={countdown.icon} iconSize={14} label={countdown.text} style={style} />
    )
  );
}
