/*
 * Gathers what a level 2 request needs: a document type and number, a photo of the document, a
 * selfie and the person's consent. All of it is kept as evidence in the verification object, and
 * the inputs here send back just the fields they change. The chosen type selects an entry that
 * supplies labels, keyboard settings and number cleaning. One check over the evidence controls the
 * submit button.
 */
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { SENSITIVE_INPUT } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/verification';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { CaptureRow } from '../kit/CaptureRow';
import { ConsentRow, FieldGroup, SubmitButton } from '../kit/formParts';
import { DOCUMENTS, level2Blocker } from './evidence';
import type { Verification } from './useVerification';

/**
 * The two capture rows must use different cameras. CaptureRow builds its field name from the
 * camera, giving "back photo" and "front photo", and that name ties a returned photo to its row.
 * Two rows with the same camera would share one name.
 */
export function Level2Form({ verification }: { verification: Verification }) {
  const t = useText();
  const { evidence, changeEvidence: change, busy } = verification;
  // Looked up anew at each render, so label, example, input settings and cleaning change together
  // with the type. The cleaning runs on the typed text before it is stored, so the field shows the
  // cleaned number.
  const document = DOCUMENTS[evidence.type];
  // The first thing that stands in the way, as a text key. The same value both disables the button
  // and explains why, so the two cannot disagree.
  const blocker = level2Blocker(evidence);
  return (
    <>
      <FieldGroup
        title={t('x_verify_account_identity_document')}
        hint={t('x_verify_account_aadhaar_or_driving_licence_whichever')}
      >
        <Row
          role="radiogroup"
          aria-label={t('x_verify_account_identity_document')}
          align="stretch"
          pad={3}
          radius={RADIUS.md}
          background={COLOR.fill}
        >
          {(['AADHAAR', 'DL'] as const).map((type) => {
            // Tapping the type that is already selected does nothing; without that guard it would
            // wipe the number. A real switch clears the number on purpose, because it was typed
            // and cleaned under the other document's rules.
            const selected = type === evidence.type;
            return (
              <Tap
                key={type}
                grow
                center
                role="radio"
                selected={selected}
                disabled={busy}
                radius={RADIUS.sm}
                background={selected ? COLOR.surface : undefined}
                onPress={() => selected || change({ type, number: '' })}
              >
                <Text weight={800} align="center" tone={selected ? 'brandDeep' : 'body'}>
                  {t(DOCUMENTS[type].label)}
                </Text>
              </Tap>
            );
          })}
        </Row>
        <Field
          {...SENSITIVE_INPUT}
          {...document.input}
          label={t(document.numberLabel)}
          placeholder={t(document.example)}
          value={evidence.number}
          onChangeText={(typed) => change({ number: document.clean(typed) })}
          editable={!busy}
        />
      </FieldGroup>
      <FieldGroup title={t('photos')} hint={t('x_verify_account_both_are_camera_only_so')}>
        <CaptureRow
          camera="back"
          icon="id-card"
          title={t(document.photoTitle)}
          sub={t('x_verify_account_lay_it_flat_and_avoid')}
          photo={evidence.photo}
          onPhoto={(photo) => change({ photo })}
          disabled={busy}
        />
        <CaptureRow
          camera="front"
          icon="person"
          title={t('x_verify_account_live_selfie')}
          sub={t('x_verify_account_front_camera_taken_right_now')}
          photo={evidence.selfie}
          onPhoto={(selfie) => change({ selfie })}
          disabled={busy}
        />
      </FieldGroup>
      <ConsentRow
        declaration={t('va_declaration')}
        accepted={evidence.accepted}
        onChange={(accepted) => change({ accepted })}
        disabled={busy}
      />
      <SubmitButton
        label={t('x_verify_account_submit_for_verification')}
        iconRight="send"
        ready={!blocker}
        blocker={blocker && t(blocker)}
        busy={busy}
        onPress={verification.submitLevel2}
      />
      <InfoNote text={t('x_verify_account_your_name_address_and_pincode')} />
    </>
  );
}
