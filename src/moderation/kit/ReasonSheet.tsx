/*
 * Builds a `Sheet` around a short text that the host owns: the chips fill it in, the input edits
 * it, and both report through `onChangeValue`, so no second copy is kept here. The trimmed length
 * decides whether the confirm button opens. `busy`, `onCancel` and `onConfirm` pass through to
 * `SheetButtons`.
 */
import { ScrollView } from 'react-native';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { S, T } from '@/design/theme/moderation';
import type { ButtonKind } from './buttons';
import { SelectChip } from './chips';
import { FramedInput } from './FramedInput';
import { ModText, useModT } from './ModText';
import { Sheet, SheetButtons } from './Sheet';

export const REASON_MIN = 5;
const QUICK_REASONS = ["Doesn't match documents", 'Duplicate', 'Not enough evidence', 'Breaks the rules'];

type Props = {
  voteLabel?: string;
  /**
   * Above 1 it changes the default wording: 3 gives the title `Reject · 3 items` and the button
   * `Reject 3 items`. A `title` or `ctaLabel` that is passed in wins.
   */
  count?: number;
  /**
   * Trimmed here only to count and compare. `onConfirm` gets no argument, so the host reads its
   * own untrimmed text.
   */
  value: string;
  onChangeValue(text: string): void;
  keyboardUp?: boolean;
  busy?: boolean;
  onCancel(): void;
  onConfirm(): void;
  title?: string;
  titleHi?: string;
  helper?: string;
  /**
   * Null or an empty list removes the row of chips, whereas leaving it out brings in
   * `QUICK_REASONS`.
   */
  quickReasons?: string[] | null;
  minLength?: number;
  ctaLabel?: string;
  ctaKind?: ButtonKind;
  placeholder?: string;
};

/** Asks for a reason before something is sent or, worded otherwise, for any short text. */
export function ReasonSheet({
  voteLabel = 'Reject',
  count = 1,
  value,
  onChangeValue,
  keyboardUp,
  title = count > 1 ? `${voteLabel} · ${count} items` : `${voteLabel} — add a reason`,
  titleHi = 'कारण',
  helper = 'The person reads this word for word, so say what to fix.',
  quickReasons = QUICK_REASONS,
  minLength = REASON_MIN,
  ctaLabel = count > 1 ? `${voteLabel} ${count} items` : `${voteLabel} — final`,
  ctaKind = 'solidDanger',
  placeholder = 'e.g. The photo is too blurred to read the number — please retake it in better light.',
  ...buttons
}: Props) {
  const mt = useModT();
  // Spaces at either end don't count: two letters with spaces around them give 2, which is under
  // the default minimum of 5 and keeps the confirm button disabled.
  const typed = value.trim();
  return (
    <Sheet
      title={title}
      titleHi={titleHi}
      maxHeightRatio={0.52}
      footer={<SheetButtons {...buttons} label={ctaLabel} kind={ctaKind} isReady={typed.length >= minLength} />}
    >
      {!keyboardUp && helper ? <ModText style={T.cardSub}>{helper}</ModText> : null}
      {quickReasons?.length ? (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={{ gap: S.s }}
        >
          {/* What is sent is what the moderator has read on the chip. */}
          {quickReasons.map(mt).map((reason) => (
            <SelectChip key={reason} label={reason} active={typed === reason} onPress={() => onChangeValue(reason)} />
          ))}
        </ScrollView>
      ) : null}
      <FramedInput
        {...NO_AUTOFILL}
        multiline
        numberOfLines={2}
        maxLength={500}
        editable={!buttons.busy}
        placeholder={placeholder}
        value={value}
        onChangeText={onChangeValue}
      />
      <ModText style={T.rowMeta}>{`${typed.length} characters · minimum ${minLength}`}</ModText>
    </Sheet>
  );
}
