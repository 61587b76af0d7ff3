import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { useText } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { type EventEnrichment, listEnrichments } from '@/lib/api/events/eventReviews';
import { useItem } from '@/lib/loading/useItem';
import { CorrectionButton } from './CorrectionButton';
import type { EventRights } from './eventRights';
import { ReportEventButton } from './ReportEventButton';

const MOST_SHOWN = 5;

type Props = { event: CityEvent; reloadEvent(): Promise<boolean> } & Pick<
  EventRights,
  'isPoster' | 'mayCorrect' | 'mayReport'
>;

/** The ways to say that something is wrong, and what others have corrected. */
export function Corrections({ event, reloadEvent, isPoster, mayCorrect, mayReport }: Props) {
  const { id: eventId } = event;
  const t = useText();
  const { item, reload } = useItem(eventId, () => listEnrichments(eventId));
  return (
    <>
      {(mayCorrect || mayReport) && (
        <Section>
          <Row gap="md" align="stretch">
            {mayCorrect && (
              <CorrectionButton event={event} isOwn={isPoster} onSent={reload} reloadEvent={reloadEvent} />
            )}
            {mayReport && <ReportEventButton eventId={eventId} />}
          </Row>
        </Section>
      )}
      {item && item.length > 0 && (
        <Section title={`${t('ed_corrections')} (${item.length})`}>
          {item.slice(0, MOST_SHOWN).map((correction) => (
            <Correction key={correction.id} correction={correction} />
          ))}
        </Section>
      )}
    </>
  );
}

function Correction({ correction }: { correction: EventEnrichment }) {
  const t = useText();
  const { status, note, updated_info, photos } = correction;
  const lines = [
    note,
    correction.has_description && t('ed_desc_update'),
    updated_info.venue_name && `${t('ed_venue')} ${updated_info.venue_name}`,
    updated_info.contacts && t('ed_new_details'),
    photos.length > 0 && `${photos.length} ${t('ed_photos_added')}`,
  ];
  return (
    <Card gap="xs">
      <Row gap="sm">
        <Icon name="create-outline" size={16} tone="successDark" />
        <Text grow lines={1} weight={800}>
          {correction.enricher_name || t('user')}
        </Text>
        <Text size="label" weight={700} tone={status === 'approved' ? 'successDark' : 'muted'}>
          {t(status === 'approved' ? 'ed_merged' : status === 'rejected' ? 'evst_rejected' : 'ed_pending_review')}
        </Text>
      </Row>
      <Text leading={1.6} tone="body">
        {lines.filter(Boolean).join('\n')}
      </Text>
    </Card>
  );
}
