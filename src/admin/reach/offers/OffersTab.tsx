/*
 * Lists offers by status and opens one of them in the editor or the dashboard. The tab holds two
 * pieces of state, the chosen status and the opened offer, and the second decides which screen is
 * rendered. Going back clears the opened offer, so the list mounts anew. The list and its cards
 * only report presses upward.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S, tone } from '@/design/theme/admin';
import { adminOfferList, type HyperlocalOffer } from '@/lib/api/admin/homeOffers';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card, NotePill } from '../../kit/Card';
import { Chip } from '../../kit/Chip';
import { EmptyState } from '../../kit/EmptyState';
import { dotted } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { useReport } from '../../kit/useReport';
import { fmtDate, fmtNum } from '../formats';
import { OfferDashboardView } from './OfferDashboardView';
import { OfferEditorView } from './OfferEditorView';

/**
 * Taken from the API type, so the status tables below are checked against the same set of values.
 */
type Status = HyperlocalOffer['status'];

const OFFER_STATUS_FILTERS = [
  { value: 'draft', label: 'Drafts' },
  { value: 'published', label: 'Live' },
  { value: 'archived', label: 'Archived' },
] as const;
/**
 * Looked up by the current status, so a new status needs an entry here as well as in BADGES.
 */
const EMPTY = {
  draft: { title: 'No drafts', body: 'Tap "+ New" to compose your first offer.' },
  published: { title: 'No live offers', body: 'Publish a draft to see it appear here.' },
  archived: { title: 'No archived offers', body: 'Archived offers are hidden from users but kept for audit.' },
};
/**
 * The const keeps each tone a literal, as both the pill and the `tone` lookup take it by name.
 */
const BADGES = {
  draft: { label: 'DRAFT', tone: 'warn' },
  published: { label: 'LIVE', tone: 'ok' },
  archived: { label: 'ARCHIVED', tone: 'neutral' },
} as const;

/** The offers of all cities. The editor and the dashboard take the list's place, which is read again after them. */
export function OffersTab() {
  // Kept here and not in OfferList, which unmounts while an offer is open. An admin who opened an
  // archived offer therefore returns to the archived list.
  const [status, setStatus] = useState<Status>('draft');
  // Undefined shows the list, 'new' an empty editor, and an offer its own screen.
  const [opened, setOpened] = useState<HyperlocalOffer | 'new'>();
  const back = () => setOpened(undefined);
  if (opened === 'new') return <OfferEditorView onBack={back} />;
  // Only drafts can be edited; a published or archived offer falls through to its dashboard.
  if (opened?.status === 'draft') return <OfferEditorView initial={opened} onBack={back} />;
  if (opened) return <OfferDashboardView offerId={opened.id} onBack={back} />;
  return <OfferList status={status} onStatus={setStatus} onOpen={setOpened} />;
}

type ListProps = { status: Status; onStatus(status: Status): void; onOpen(offer: HyperlocalOffer | 'new'): void };

function OfferList({ status, onStatus, onOpen }: ListProps) {
  // The status is both the report's key and the request's filter, so another chip means another
  // read. At most 80 offers are asked for, and no further page is loaded.
  const list = useReport(status, () => adminOfferList({ status, limit: 80 }));
  return (
    <Page onRefresh={list.reload}>
      <Row gap={S.sm}>
        <Row grow wrap gap={S.sm}>
          {OFFER_STATUS_FILTERS.map(({ value, label }) => (
            <Chip key={value} label={label} active={value === status} onPress={() => onStatus(value)} />
          ))}
        </Row>
        <Button size="sm" icon="add" kind="primary" label="New" onPress={() => onOpen('new')} />
      </Row>
      <Card title="What is this?" helpKey="hyperlocal_offers">
        <AdminText>
          Persistent offer cards on the user's "For You" strip on the Orv (home) feed. Targets city + optional
          neighborhood + segment filter. Each offer has its own conversion dashboard.
        </AdminText>
      </Card>
      <Loaded of={list}>
        {({ offers }) =>
          offers.length ? (
            offers.map((offer) => <OfferCard key={offer.id} offer={offer} onOpen={() => onOpen(offer)} />)
          ) : (
            <EmptyState kind="neutral" icon="gift-outline" {...EMPTY[status]} />
          )
        }
      </Loaded>
    </Page>
  );
}

function OfferCard({ offer, onOpen }: { offer: HyperlocalOffer; onOpen(): void }) {
  // Its tone colors both the pill and the call to action at the bottom of the card.
  const badge = BADGES[offer.status];
  // Only null counts as pending. An audience of 0 is a real result and is shown as a number.
  const reached = offer.audience_count_at_publish;
  return (
    <Card onPress={onOpen}>
      <Row justify="space-between">
        <NotePill {...badge} />
        <AdminText look="small">{`${fmtDate(offer.valid_from)} → ${fmtDate(offer.valid_until)}`}</AdminText>
      </Row>
      <AdminText look="cardTitle" lines={1}>
        {offer.title}
      </AdminText>
      <AdminText lines={2}>{offer.body}</AdminText>
      <AdminText look="small">
        {dotted(
          offer.neighborhood_id ? 'neighborhood' : 'all neighborhoods',
          reached === null ? 'Audience pending' : `${fmtNum(reached)} reached`,
        )}
      </AdminText>
      <AdminText look="small" weight={700} color={tone(badge.tone).fg}>
        {offer.status === 'draft' ? 'Tap to edit & publish →' : 'Tap to view dashboard →'}
      </AdminText>
    </Card>
  );
}
