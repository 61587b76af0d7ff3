/*
 * Draws the PAN entry form: the number, a photo of the card, a selfie and the declaration. It
 * keeps no state of its own. Values come in through `entries`, and each control hands back just
 * the field it changed through `onChange`, which the parent merges. `nextStepHint` judges the same
 * entries, so the parent can tell whether they are ready to send.
 */
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { SENSITIVE_INPUT } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/verification';
import { COLOR } from '@/design/theme/theme';
import { isValidPan, normalizePan, panHint } from '@/lib/verification/pan';
import type { Picked } from '@/platform/picker';
import { CaptureRow } from '../kit/CaptureRow';
import { ConsentRow, FieldGroup } from '../kit/formParts';

/**
 * The photos stay undefined until they are taken; `pan` holds the text as normalised by the form.
 */
export type PanEntries = { pan: string; card?: Picked; selfie?: Picked; accepted: boolean };
export const NO_ENTRIES: PanEntries = { pan: '', accepted: false };

/**
 * Returns the text for the first gap, going down the form from top to bottom. With a valid PAN and
 * a card photo but no selfie, the result is the selfie text; undefined means that nothing is
 * missing.
 */
export function nextStepHint({ pan, card, selfie, accepted }: PanEntries): TextKey | undefined {
  if (!isValidPan(pan)) return 'x2_pan_verification_enter_your_10_character_pan';
  if (!card) return 'x2_pan_verification_capture_a_photo_of_your';
  if (!selfie) return 'x2_verify_account_capture_your_live_selfie';
  if (!accepted) return 'x2_verify_account_accept_the_declaration_to_submit';
}

/**
 * `onChange` receives a partial object, so the parent has to merge it: replacing its state with
 * the argument would lose the other entries.
 */
type Props = { entries: PanEntries; onChange(changed: Partial<PanEntries>): void; disabled: boolean };

export function PanForm({ entries, onChange, disabled }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // Drives both the check mark and the green border, while the error text comes separately from
  // `panHint`.
  const isValid = isValidPan(entries.pan);
  // Settings shared by the two capture rows. They are spread first in each row, so a prop written
  // after them would win.
  const capture = { disabled, refused: 'x_pan_verification_nuvato_needs_your_camera_to', previewHeight: 150 } as const;
  // The number is normalised on every change, before it reaches the parent, so validation and
  // submission see the same text as the field. The format hint shows only while the field is
  // empty, and `disabled` locks the field, the captures and the consent together, so the entries
  // can't be edited during a submission.
  return (
    <>
      <FieldGroup title={t('x_pan_verification_your_pan')}>
        {/* No `maxLength`: it would cut a PAN that is pasted with blanks before they are dropped. */}
        <Field
          {...SENSITIVE_INPUT}
          accessibilityLabel={t('x_pan_verification_your_pan')}
          placeholder="ABCDE1234F"
          value={entries.pan}
          onChangeText={(typed) => onChange({ pan: normalizePan(typed) })}
          editable={!disabled}
          error={panHint(entries.pan, lang)}
          hint={entries.pan ? undefined : t('x_pan_verification_10_characters_5_letters_4')}
          trailing={isValid && <Icon name="checkmark-circle" tone="success" />}
          boxStyle={{ backgroundColor: COLOR.surface, borderColor: isValid ? COLOR.success : COLOR.lineStrong }}
        />
      </FieldGroup>
      <FieldGroup title={t('photos')}>
        <CaptureRow
          {...capture}
          camera="back"
          icon="card"
          title={t('x_pan_verification_photo_of_your_pan_card')}
          sub={t('x_pan_verification_lay_it_flat_avoid_glare')}
          retake="x2_pan_verification_retake_photo"
          photo={entries.card}
          onPhoto={(card) => onChange({ card })}
        />
        <CaptureRow
          {...capture}
          camera="front"
          icon="person"
          title={t('x_verify_account_live_selfie')}
          sub={t('x_pan_verification_front_camera_only_taken_right')}
          retake="x2_pan_verification_retake_selfie"
          photo={entries.selfie}
          onPhoto={(selfie) => onChange({ selfie })}
        />
      </FieldGroup>
      <ConsentRow
        declaration={t('pan_declaration')}
        accepted={entries.accepted}
        onChange={(accepted) => onChange({ accepted })}
        disabled={disabled}
      />
      <Row gap="sm" align="flex-start">
        <Icon name="lock-closed" size={15} tone="muted" />
        <Text grow size="label" leading={1.5} tone="muted">
          {t('x_pan_verification_your_pan_and_photos_are')}
        </Text>
      </Row>
    </>
  );
}
