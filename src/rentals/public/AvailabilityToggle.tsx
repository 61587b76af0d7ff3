import { useEffect, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { at, atf, type TextKey } from '@/design/texts/listingForms';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';

export type AvailabilityState = 'available' | 'unavailable';
export type AvailabilityNote = { reason: string | null; expectedFreeOn: string | null };

type Props = Partial<AvailabilityNote> & {
  state?: AvailabilityState;
  unitsAvailable?: number | null;
  unitsTotal?: number | null;
  busy?: boolean;
  /** Changes with every save that succeeds. */
  savedAt?: number | null;
  lang?: string;
  onChange: (state: AvailabilityState, note: AvailabilityNote) => void;
  onFreeUp?: () => void;
  canFreeUp?: boolean;
};

const REASONS = ['av_reason_occupied', 'av_reason_maintenance', 'av_reason_offline', 'av_reason_break'] as const;
const SAVED_FOR_MS = 1800;

/** The owner says whether a listing is free, and if not, why and until when. The host saves it. */
export function AvailabilityToggle({ state, unitsAvailable, unitsTotal, busy, lang = 'en', onChange, ...more }: Props) {
  const [reason, setReason] = useDraftOf(more.reason);
  const [day, setDay] = useDraftOf(more.expectedFreeOn);
  const isSaved = useJustSaved(more.savedAt);
  const isTaken = state === 'unavailable';
  const hasNoStock = !isTaken && unitsTotal != null && unitsAvailable != null && unitsAvailable <= 0;

  function reportTaken(why = reason) {
    if (busy) return;
    setReason(why);
    onChange('unavailable', { reason: why || null, expectedFreeOn: /^\d{4}-\d{2}-\d{2}$/.test(day) ? day : null });
  }

  const choice = (text: TextKey, icon: Glyph, isOn: boolean, color: string, onPress: () => void) => (
    <Button
      grow
      role="radio"
      look={isOn ? 'filled' : 'outlined'}
      color={isOn ? color : COLOR.muted}
      icon={icon}
      label={at(text, lang)}
      selected={isOn}
      disabled={busy}
      onPress={onPress}
    />
  );

  return (
    <Card>
      <Row gap="sm">
        <Text grow size="title" weight={800}>
          {at('av_title', lang)}
        </Text>
        {busy ? (
          <Pill tone="brand" icon="sync" label={at('av_saving', lang)} />
        ) : (
          isSaved && <Pill tone="success" icon="checkmark" label={at('av_saved', lang)} />
        )}
      </Row>
      <Row gap="sm" align="stretch" role="radiogroup" aria-label={at('av_title', lang)}>
        {choice('av_yes', 'checkmark-circle', !isTaken, COLOR.successDark, () =>
          onChange('available', { reason: null, expectedFreeOn: null }),
        )}
        {choice('av_taken', 'pause-circle', isTaken, COLOR.muted, () => reportTaken())}
      </Row>
      {isTaken && (
        <>
          <Text size="meta" weight={700} tone="body">
            {at('av_why', lang)}
          </Text>
          <Row wrap gap="sm">
            {REASONS.map((key) => at(key, lang)).map((preset) => (
              <Chip
                key={preset}
                label={preset}
                active={preset === reason}
                activeColor={COLOR.muted}
                disabled={busy}
                onPress={() => reportTaken(preset === reason ? '' : preset)}
              />
            ))}
          </Row>
          <Field
            {...NO_AUTOFILL}
            label={at('av_free_on', lang)}
            placeholder="YYYY-MM-DD"
            keyboardType="numbers-and-punctuation"
            maxLength={10}
            value={day}
            onChangeText={setDay}
            onBlur={() => reportTaken()}
          />
        </>
      )}
      {hasNoStock && (
        <Stack gap="sm" pad="md" radius={RADIUS.sm} background={COLOR.warnTint}>
          <Row gap="sm">
            <Icon name="alert-circle" size={17} tone="warn" />
            <Text grow weight={800} tone="warn">
              {at('av_blocked_title', lang)}
            </Text>
          </Row>
          <Text size="meta" leading={1.4} tone="body">
            {atf('av_blocked_body', lang, { total: unitsTotal })}
          </Text>
          {more.canFreeUp && more.onFreeUp && (
            <Button
              color={COLOR.warn}
              icon="lock-open"
              label={at('av_free_all', lang)}
              disabled={busy}
              onPress={more.onFreeUp}
            />
          )}
        </Stack>
      )}
      <InfoNote tone={isTaken ? 'warn' : 'neutral'} text={at(isTaken ? 'av_note_taken' : 'av_note_free', lang)} />
    </Card>
  );
}

/** A text being edited, which starts afresh whenever the stored one changes. */
function useDraftOf(stored?: string | null) {
  const [draft, setDraft] = useState(stored ?? '');
  useEffect(() => setDraft(stored ?? ''), [stored]);
  return [draft, setDraft] as const;
}

function useJustSaved(savedAt?: number | null) {
  const [faded, setFaded] = useState<number | null>();
  useEffect(() => {
    const timer = setTimeout(() => setFaded(savedAt), SAVED_FOR_MS);
    return () => clearTimeout(timer);
  }, [savedAt]);
  return Boolean(savedAt) && faded !== savedAt;
}
