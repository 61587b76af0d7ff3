/*
 * Lets the accused read a claim, write a reply and attach photos to it. The text lives in a kept
 * draft and the photos in useEvidence, while useAction runs the sending and supplies the busy flag
 * that locks the field and the buttons. On submit the photos are uploaded first, then their
 * addresses go out with the trimmed reply, and then the parent is told. Claim shows the other
 * side's case above the form, and EvidenceTile shows how each attached photo is doing.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { InfoNote } from '@/design/basics/InfoNote';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { Question } from '@/design/overlays/Question';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { respondToDispute } from '@/lib/api/rentals/disputes';
import type { RentalDispute } from '@/lib/api/rentals/records';
import { useAction } from '@/lib/loading/useAction';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { useKept } from '@/shared/deals/useKept';
import { PhotoStrip } from '../handover/PhotoStrip';
import { FactRow } from '../manage/FactRow';
import { dspReasonWord, STATEMENT } from './disputeWords';
import { type Evidence, MOST_EVIDENCE, useEvidence } from './useEvidence';

type Props = { dispute: RentalDispute; onClose: () => void; onSubmitted: () => void };

/** The accused reads the claim and answers it, once. */
export function DisputeResponseModal({ dispute, onClose, onSubmitted }: Props) {
  const t = useText();
  // The dispute's id is part of the key, so drafts for two disputes don't mix. The photos are
  // plain state in useEvidence and aren't part of this draft.
  const [reply, setReply] = useKept(`reply ${dispute.id}`, '');
  const evidence = useEvidence(dispute.id);

  const { run: submit, busy } = useAction(
    async () => {
      // The uploads have to come first, because the reply carries their addresses. Null means that
      // one failed and an alert has already said so, hence the quiet return: nothing is sent, and
      // the text and photos stay for another try. An empty list is truthy and would pass the
      // check.
      const evidenceUrls = await evidence.uploadAll();
      if (!evidenceUrls) return;
      await respondToDispute({ disputeId: dispute.id, responseText: reply.trim(), evidenceUrls });
      // Reached only when respondToDispute hasn't thrown, so the parent never hears of a reply
      // that failed. The parent is told before the thank-you alert is shown.
      onSubmitted();
      showAlert(t('dsr_submitted_t'), t('dsr_submitted'));
    },
    { title: t('dsr_failed_t') },
  );

  // The button measures the trimmed reply, as that is what gets sent, while the hint and the upper
  // limit go by the raw text. "too late" with two spaces on either side counts as 12 in the hint
  // but as 8 for the button, which stays disabled below 10. A press on the backdrop doesn't close
  // the sheet, so a slip can't end the writing.
  return (
    <Sheet
      visible
      title={t('dsr_title')}
      subtitle={t('dsr_filed_by', { who: t(dispute.filer_role ? `rm_who_${dispute.filer_role}` : 'dsr_other_party') })}
      {...{ busy, onClose }}
      closeOnBackdrop={false}
      footer={
        <Button
          size="large"
          icon="send"
          color={COLOR.escalated}
          label={t('dsr_submit')}
          disabled={reply.trim().length < STATEMENT.least}
          busy={busy}
          onPress={() => submit()}
        />
      }
    >
      <Stack gap="md">
        <Claim dispute={dispute} />
        <InfoNote tone="warn" text={t('dsr_honest_note')} />
        <Field
          multiline
          numberOfLines={4}
          label={t('dsr_your_response')}
          placeholder={t('dsr_response_ph')}
          hint={t('dsr_char_count', { n: reply.length })}
          maxLength={STATEMENT.most}
          editable={!busy}
          value={reply}
          onChangeText={setReply}
        />
        <FactRow label={t('dsr_evidence')} value={`${evidence.photos.length}/${MOST_EVIDENCE}`} />
        <Row wrap gap="sm">
          {evidence.photos.map((photo, place) => (
            <EvidenceTile
              key={photo.uri}
              photo={photo}
              place={place}
              onRemove={busy ? undefined : () => evidence.remove(photo)}
            />
          ))}
          {evidence.photos.length < MOST_EVIDENCE && (
            <Button
              look="outlined"
              icon="camera"
              label={t('dsr_add')}
              a11y={t('dsr_add_photo')}
              disabled={busy}
              onPress={evidence.add}
              style={{ minHeight: TILE }}
            />
          )}
        </Row>
        <Button look="text" label={t('cancel')} disabled={busy} onPress={onClose} />
      </Stack>
    </Sheet>
  );
}

function Claim({ dispute }: { dispute: RentalDispute }) {
  const t = useText();
  const { lang } = useLanguage();
  // Shows at most the first five addresses, so of seven the last two are left out. Each is wrapped
  // in an object because PhotoStrip takes objects. With an empty list the whole evidence question
  // is left out.
  const photos = dispute.evidence_urls.slice(0, MOST_EVIDENCE).map((uri) => ({ uri }));
  return (
    <Card gap="sm" pad="md" background={COLOR.escalatedTint} border={COLOR.escalated}>
      <FactRow label={t('dsr_reason')} value={dspReasonWord(dispute.reason, lang)} />
      <FactRow label={t('dsr_filed')} value={formatDate(dispute.created_at, lang)} />
      <Text leading={1.45}>“{dispute.description || t('dsr_no_desc')}”</Text>
      {photos.length > 0 && (
        <Question label={t('dsr_their_evidence')}>
          <PhotoStrip photos={photos} />
        </Question>
      )}
    </Card>
  );
}

/**
 * Side of a square tile, and also the least height of the add button, so that the two line up in
 * one row. The components above may use it although it is declared below them, as they read it
 * only when they render.
 */
const TILE = 84;

/**
 * The place counts from zero and is raised by one for the spoken label. Without onRemove the tile
 * has no close button, which is how removal is blocked during sending.
 */
type TileProps = { photo: Evidence; place: number; onRemove?: () => void };

/**
 * The layers depend on their order: the photo fills the tile, a veil covers it while a state is
 * set, and the close button comes last so that it stays on top. The failed veil appends 99 to the
 * danger colour as its alpha, 153 of 255 or 60 percent, which needs that colour to be a six-digit
 * hex value.
 */
function EvidenceTile({ photo: { uri, state }, place, onRemove }: TileProps) {
  return (
    <Stack radius={RADIUS.sm} align="flex-end" style={{ width: TILE, height: TILE, overflow: 'hidden' }}>
      <CachedImage source={{ uri }} transition={0} style={StyleSheet.absoluteFill} />
      {state && (
        <Stack
          center
          background={state === 'failed' ? `${COLOR.danger}99` : COLOR.scrim}
          style={StyleSheet.absoluteFill}
        >
          {state === 'failed' ? (
            <Icon name="alert-circle" size={26} tone="onDark" />
          ) : (
            <ActivityIndicator aria-hidden color={COLOR.onDark} />
          )}
        </Stack>
      )}
      {onRemove && (
        <Tap align="flex-end" pad="xs" label={a11yLabel('a11y_remove_photo', { n: place + 1 })} onPress={onRemove}>
          <IconTile name="close" size={24} iconSize={15} color={COLOR.onDark} background={COLOR.ink800} />
        </Tap>
      )}
    </Stack>
  );
}
