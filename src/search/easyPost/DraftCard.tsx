/*
 * Lays a voice draft out for the seller to check, with a button that reads the same draft aloud
 * through `draftReadback`. Missing parts get a dash or a note, and a confidence below 0.5 adds a
 * warning.
 */
import { Card } from '@/design/basics/Card';
import { InfoNote } from '@/design/basics/InfoNote';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/search';
import { formatRupees } from '@/lib/values/numbers';
import { Speak } from '@/shared/speech/Speak';
import { draftReadback, type VoiceListingDraft } from './voiceListing';

export function DraftCard({ draft, color }: { draft: VoiceListingDraft; color: string }) {
  const t = useText();
  const { lang } = useLanguage();
  // The default turns only undefined into null, so a price of 0 is still formatted as a price,
  // while null shows the dash and the note.
  const { title, description, price_inr: price = null, confidence } = draft;
  return (
    <Card gap="sm">
      <Row gap="md">
        <Text grow size="title" weight={800} lines={2}>
          {title || '—'}
        </Text>
        <Speak variant="bar" label={t('ezp_hearIt')} text={draftReadback(draft, lang)} />
      </Row>
      <Text size="h1" weight={900} color={color}>
        {price === null ? '—' : formatRupees(price)}
      </Text>
      {price === null && <Text tone="muted">{t('ezp_noPrice')}</Text>}
      {description ? <Text tone="body">{description}</Text> : null}
      {Number(confidence) < 0.5 && <InfoNote text={t('ezp_unsure')} />}
    </Card>
  );
}
