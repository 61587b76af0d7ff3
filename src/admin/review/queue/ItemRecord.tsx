/*
 * Loads the record behind a queue item and lays out its photos, words, reports and people.
 * ItemRecord does the loading and chooses between one column and two, and Details draws the text
 * for both, so the layouts differ in arrangement but not in content. Details needs the id of the
 * case to tell whether the record is about something other than the case itself.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { adminQueueRecord, type QueueRecord } from '@/lib/api/admin/queueRecord';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Loaded } from '../../kit/Loaded';
import { useIsWide } from '../../kit/useIsWide';
import { useReport } from '../../kit/useReport';
import { ReportLine } from '../../modules/frame/moderation/ReportLine';
import { PersonCard } from '../../modules/frame/PersonCard';
import { PhotoStrip } from '../../modules/frame/Photos';
import { Tiles } from '../../modules/frame/Tiles';
import { spaced } from '../../modules/frame/wording';

/** What is to be decided, as people would see it, with whom it concerns and what has been reported of it. */
export function ItemRecord({ item: { kind, id } }: { item: ModQueueItem }) {
  // Keyed by kind and id together, the same pair the request takes, so the key differs whenever
  // the request would.
  const record = useReport([kind, id], () => adminQueueRecord(kind, id));
  // Width alone is not enough for two columns: without photos the left one would stand empty, so
  // the single column is used then too.
  const isWide = useIsWide();
  return (
    <Loaded of={record} title="The item could not be loaded" missing="This item is no longer there.">
      {(loaded) => (
        <Card>
          {isWide && loaded.photos.length > 0 ? (
            <Row align="flex-start" gap={S.xl}>
              <Stack style={{ maxWidth: '50%' }}>
                <PhotoStrip whole photos={loaded.photos} side={300} />
              </Stack>
              <Stack grow gap={S.md}>
                <Details record={loaded} caseId={id} />
              </Stack>
            </Row>
          ) : (
            <>
              <PhotoStrip whole photos={loaded.photos} side={140} />
              <Details record={loaded} caseId={id} />
            </>
          )}
        </Card>
      )}
    </Loaded>
  );
}

/**
 * Taken from the record's own type, so it follows any change made there.
 */
type Person = QueueRecord['people'][number];

/**
 * The title appears when the item is not the case itself, as with a report about a listing, where
 * the reader must be told what it concerns. People are reduced to the first entry for an id: ids
 * 7, 9 and 7 give two cards, and the second role of 7 is not shown. That leaves the order of the
 * list to decide which role a person appears under.
 */
function Details({ record: { words, item, reports, people }, caseId }: { record: QueueRecord; caseId: string }) {
  return (
    <>
      <Words of={words} />
      {item && item.id !== caseId && <AdminText look="rowTitle">{`About “${item.title}”`}</AdminText>}
      {item && <Words of={item.words} />}
      {reports.map(({ id, reason, reporter, details }) => (
        <ReportLine
          key={id}
          reason={`Reported: ${spaced(reason)}`}
          aside={reporter ? `@${reporter}` : ''}
          details={details}
        />
      ))}
      {people.filter(isFirst).map((person) => (
        <PersonCard key={person.role} label={person.role} person={person} />
      ))}
    </>
  );
}

/** Whom a case names may also have posted what it is about. */
const isFirst = ({ id }: Person, place: number, all: Person[]) => all.findIndex((one) => one.id === id) === place;

/**
 * An empty record of words draws nothing, where Tiles would otherwise be given an empty list. The
 * keys serve as the labels and keep the order of the object, and null values are passed on to
 * Tiles.
 */
const Words = ({ of }: { of: Record<string, string | null> }) =>
  Object.keys(of).length > 0 && (
    <Tiles tiles={Object.entries(of).map(([label, value]) => ({ label, value, wide: true }))} />
  );
