/*
 * Shows support tickets behind a set of filters and opens one of them in a sheet. The filters live
 * in one state object, and each render builds the query for the queue from it. The rows that come
 * back feed both the counts on the status chips and the list. Pressing a card sets the opened
 * ticket, and useOpenRow is also given a way to find a ticket by its id. A save in the sheet and a
 * ticket change from elsewhere both end in the queue's reload.
 */
import { useEffect, useRef, useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { fetchTickets, onTicketChange, SUPPORT_PAGE_SIZE, type SupportTicket } from '@/lib/api/admin/supportTickets';
import { SHARE_BASE_URL } from '@/lib/settings';
import { formatAge } from '@/lib/values/ages';
import { AdminText } from '../../kit/AdminText';
import { KindTag, StatusPill } from '../../kit/adminStatus';
import { Card } from '../../kit/Card';
import { Chip, ChoiceChips } from '../../kit/Chip';
import { CitySheet } from '../../kit/CitySheet';
import { EmptyState } from '../../kit/EmptyState';
import { dotted } from '../../kit/formats';
import { ONE_LINE, useIsWide } from '../../kit/useIsWide';
import { countOf, useQueue } from '../../kit/useQueue';
import { useOpenRow } from '../../shell/sentCase';
import { DayChip, SearchField } from '../filters';
import { ReviewList } from '../ReviewList';
import { TicketSheet } from './TicketSheet';
import { categoryLabel, SUPPORT_FILTERS, statusOf, ymd } from './tickets';

/**
 * The city keeps its name beside its id, because the chip shows the name while the query sends
 * only the id. A null city or date does not narrow the list.
 */
type Filter = {
  status: string;
  search: string;
  city: { id: string; name: string } | null;
  from: Date | null;
  to: Date | null;
};
/**
 * 'all' is a choice of the filter and not a status of a ticket. The Clear all condition and
 * countOfStatus both compare with this very word, so it has to stay the same in all three places.
 */
const NO_FILTER: Filter = { status: 'all', search: '', city: null, from: null, to: null };
/**
 * Cuts the scheme at the front and the slashes at the end, for display only. The g flag matters,
 * since one pattern has to match at both ends.
 */
const SUPPORT_PAGE = `${SHARE_BASE_URL.replace(/^https?:\/\/|\/+$/g, '')}/support`;

/** The support inbox. It reloads whenever a ticket is sent or changed. */
export function TabSupport() {
  const [{ status, search, city, from, to }, setFilter] = useState(NO_FILTER);
  // Merges into the state as it stands when the update runs, so two changes in quick succession do
  // not undo each other.
  const narrow = (change: Partial<Filter>) => setFilter((before) => ({ ...before, ...change }));
  // Serves as the key of SearchField. The field is given no value from here, so resetting the
  // filter would leave the typed text standing; a new key mounts a fresh field instead.
  const [clearings, setClearings] = useState(0);
  const [isPickingCity, setPickingCity] = useState(false);
  // The search doubles as a lookup by id: the first hit is taken, and without a hit the result is
  // undefined.
  const [opened, setOpened] = useOpenRow<SupportTicket>(async (id) => (await fetchTickets({ search: id }))[0]);
  // Dates are sent as calendar days such as 2024-03-05 and not as moments in time; an unset date
  // stays null.
  const asked = { status, search, cityId: city?.id, fromDate: ymd(from), toDate: ymd(to) };
  // The part that the queue asks for is spread last, so it wins over a filter field of the same
  // name.
  const list = useQueue(asked, (part) => fetchTickets({ ...asked, ...part }), SUPPORT_PAGE_SIZE);
  // The subscription below is made once, while list.reload belongs to one render. The ref is
  // refilled on each render, so a ticket event calls the latest reload and not the one from the
  // first render.
  const reload = useRef(list.reload);
  reload.current = list.reload;
  // What onTicketChange returns becomes the cleanup of the effect. The empty list keeps it from
  // subscribing again on each render.
  useEffect(() => onTicketChange(() => reload.current()), []);

  /** Of another status than the chosen one nothing was read. */
  function countOfStatus(key: string) {
    // Counts only among the rows that are loaded. With 'resolved' chosen, for example, no 'spam'
    // rows are there to count. A list that has not arrived yet is treated as empty.
    const found = list.item?.filter((ticket) => key === 'all' || ticket.status === key) ?? [];
    // No match gives undefined and not 0, because the absence of loaded rows does not prove that
    // there are no such tickets.
    return found.length > 0 ? countOf(list, found) : undefined;
  }
  const header = (
    <>
      <AdminText heading look="cardTitle">
        Support Inbox
      </AdminText>
      <AdminText look="meta">{`Tickets from ${SUPPORT_PAGE} and the in-app Contact button.`}</AdminText>
      <SearchField
        key={clearings}
        placeholder="Search subject, message, email, name, code, ticket code…"
        onSearch={(text) => narrow({ search: text })}
      />
      <ChoiceChips
        bleed
        value={status}
        options={SUPPORT_FILTERS.map((filter) => ({ ...filter, count: countOfStatus(filter.value) }))}
        onChange={(chosen) => narrow({ status: chosen })}
      />
      <Row wrap gap={S.sm}>
        <DayChip
          title="From date"
          label={`From ${ymd(from) ?? 'date'}`}
          value={from}
          onPick={(day) => narrow({ from: day })}
        />
        <DayChip title="To date" label={`To ${ymd(to) ?? 'date'}`} value={to} onPick={(day) => narrow({ to: day })} />
        <Chip label={city ? `📍 ${city.name}` : 'All cities'} active={!!city} onPress={() => setPickingCity(true)} />
        {Boolean(from || to || city || search || status !== 'all') && (
          <Chip
            label="Clear all"
            onPress={() => {
              // Replaces the whole state instead of merging, so all five filters return to their
              // defaults in one update.
              setFilter(NO_FILTER);
              setClearings(clearings + 1);
            }}
          />
        )}
      </Row>
    </>
  );
  return (
    <>
      <ReviewList
        of={list}
        items={list.item}
        header={header}
        failed="Failed to load tickets"
        empty={
          <EmptyState
            kind="neutral"
            icon="mail-outline"
            title="No tickets"
            body="Nothing matches the current filter."
          />
        }
        draw={(ticket) => <TicketCard ticket={ticket} onPress={() => setOpened(ticket)} />}
      />
      <CitySheet
        visible={isPickingCity}
        title="Filter by city"
        allLabel="All cities"
        placeholder="Search city or state…"
        chosen={city?.id ?? null}
        onPick={(picked) => narrow({ city: picked })}
        onClose={() => setPickingCity(false)}
      />
      {opened && <TicketSheet ticket={opened} onClose={() => setOpened(null)} onChanged={list.reload} />}
    </>
  );
}

/**
 * On a wide screen the code block is 150 wide, subject and sender take 20% each, and the message
 * grows into what is left. Otherwise no widths are set.
 */
function TicketCard({ ticket, onPress }: { ticket: SupportTicket; onPress(): void }) {
  const { label, tone } = statusOf(ticket.status);
  const isWide = useIsWide();
  // The video counts as one more file, so three attachment addresses and a video show as 4.
  const files = ticket.attachment_urls.length + (ticket.video_url ? 1 : 0);
  return (
    <Card onPress={onPress} bodyStyle={isWide && ONE_LINE}>
      <Row style={isWide && { width: 150 }}>
        <AdminText grow look="bodyStrong" color={C.accentText}>
          {ticket.ticket_code}
        </AdminText>
        <StatusPill label={label} tone={tone} />
      </Row>
      <AdminText look="rowTitle" lines={1} style={isWide && { width: '20%' }}>
        {ticket.subject}
      </AdminText>
      <AdminText grow={isWide} lines={2}>
        {ticket.message}
      </AdminText>
      <Row wrap gap={S.sm}>
        <KindTag label={categoryLabel(ticket.category)} />
        {ticket.from_app && <KindTag tone="accent" label="From app" />}
        <KindTag label={ticket.city_name && `📍 ${ticket.city_name}`} />
        {files > 0 && <KindTag label={`📎 ${files}`} />}
      </Row>
      <AdminText look="meta" style={isWide && { width: '20%' }}>
        {dotted(ticket.name, ticket.email, formatAge(ticket.created_at, 'en'))}
      </AdminText>
    </Card>
  );
}
