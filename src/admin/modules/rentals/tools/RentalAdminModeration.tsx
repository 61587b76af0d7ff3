/*
 * Lists the chat reports of the rentals section, with tiles, filters and a text search. The
 * status, city and category in the form go to loadReports, and the search then narrows the rows
 * that came back. A separate summary feeds the tiles, the counts on the pills and the city names,
 * so none of those follow the chosen filters. A decision on a card reloads the list and the
 * summary together.
 */
import { useState } from 'react';
import { loadOwnMatters, loadReportSummary, loadReports } from '@/lib/api/admin/rentalTools';
import { FormField } from '../../../kit/FormField';
import { Loaded, LoadedList } from '../../../kit/Loaded';
import { OwnMatters } from '../../../kit/ownMatters';
import { SearchBox } from '../../../kit/SearchBox';
import { useCases } from '../../../kit/useCases';
import { useForm } from '../../../kit/useForm';
import { useCaseList, useSentCase } from '../../../shell/sentCase';
import { Tiles } from '../../frame/Tiles';
import { asOptions, hasWords } from '../formValues';
import { ToolHeader } from '../toolParts';
import { ChatReportCard } from './ChatReportCard';

/** The search looks through those that were read. */
const SEARCHED = 200;
const CHAT_REPORT_STATUSES = asOptions(['open', 'reviewing', 'escalated', 'resolved', 'dismissed', 'all']);

export function RentalAdminModeration() {
  // True when a case was sent to this page. It starts the status filter at 'all' and moves the
  // list above the tiles.
  const isSent = !!useSentCase()?.id;
  // The case may be under review already.
  const { form, field } = useForm({ status: isSent ? 'all' : 'open', city_id: 'all', category: 'all' });
  const [search, setSearch] = useState('');
  // Holds one report id, so opening a second thread closes the first.
  const [openThread, setOpenThread] = useState<string | null>(null);
  // The search text is not part of the form, so loadReports is not given it.
  const reports = useCaseList(form, (part) => loadReports(form, part), SEARCHED);
  const summary = useCases([], loadReportSummary);
  const own = useCases('own', loadOwnMatters);
  // A decision can move a report from one status to another, so the tile counts must be read again
  // along with the list.
  const reload = () => Promise.all([reports.reload(), summary.reload()]);

  const rows = summary.item?.rows ?? [];
  // Adds up report_count over the summary rows that have this value. With rows open/A/3, open/B/2
  // and escalated/A/1, the status 'open' gives 5 and the city A gives 4, since a city's count
  // spans its statuses.
  const total = (column: 'status' | 'city_id' | 'category', value: string) =>
    rows.reduce((sum, row) => sum + (row[column] === value ? row.report_count : 0), 0);
  // An id that the summary doesn't know shows as its first six characters, and a null id as a
  // dash.
  const cityName = (id: string | null) =>
    summary.item?.cities.find((city) => city.id === id)?.name ?? (id ? `${id.slice(0, 6)}…` : '—');
  function pills(label: string, column: 'city_id' | 'category', nameOf: (value: string) => string) {
    // A null in the column becomes an empty array, which flatMap drops, so rows without a city or
    // category make no pill. The Set keeps one pill for each value.
    const options = [...new Set(rows.flatMap((row) => row[column] ?? []))].map((value) => ({
      value,
      label: `${nameOf(value)}  ·  ${total(column, value)}`,
    }));
    return (
      options.length > 0 && (
        <FormField kind="pick" label={label} options={[...asOptions(['all']), ...options]} {...field(column)} />
      )
    );
  }
  // Stays undefined until there are reports. It is handed on as null below, which keeps "nothing
  // loaded" apart from an empty array, meaning "nothing matches".
  const matches = reports.item?.filter((one) =>
    hasWords(search, one.reason_code, one.reason_text, one.category, one.subcategory),
  );
  const found = (
    <LoadedList of={{ ...reports, item: matches ?? null }} empty="No reports match the current filter.">
      {(report) => (
        <ChatReportCard
          key={report.id}
          report={report}
          city={cityName(report.city_id)}
          isThreadOpen={openThread === report.id}
          onToggleThread={() => setOpenThread(openThread === report.id ? null : report.id)}
          onDecided={reload}
        />
      )}
    </LoadedList>
  );
  return (
    <>
      <ToolHeader title="Chat reports" onRefresh={reload} />
      {isSent && found}
      <Loaded of={summary} title="Failed to load">
        {() => (
          <Tiles
            look="number"
            tiles={[
              { label: 'Open', value: total('status', 'open'), tone: 'bad' },
              { label: 'Escalated', value: total('status', 'escalated') },
              { label: 'Last 24h', value: rows.reduce((sum, row) => sum + row.recent_count, 0) },
            ]}
          />
        )}
      </Loaded>
      <FormField kind="pick" label="STATUS" options={CHAT_REPORT_STATUSES} {...field('status')} />
      {pills('CITY', 'city_id', cityName)}
      {pills('CATEGORY', 'category', String)}
      <SearchBox placeholder="Search reason / category…" value={search} onChange={setSearch} />
      <OwnMatters count={own.item?.chat_reports ?? 0} />
      {!isSent && found}
    </>
  );
}
