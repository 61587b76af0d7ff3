const DAY_MS = 86_400_000;

/** "2026-03-05", a date on the phone's calendar. Sorted as text, days are in the order of their dates. */
export type Day = string;
/** `end` is the day of return: it is not paid for, and may be somebody else's first. */
export type Stay = { start: Day | null; end: Day | null };

export const toDay = (date: Date): Day =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('-');

export const fromDay = (day: Day) => new Date(`${day}T00:00:00`);

// Counted in UTC days, which all have 24 hours: a phone's own may have 23.
export const dayAfter = (day: Day, days = 1): Day =>
  new Date(Date.parse(day) + days * DAY_MS).toISOString().slice(0, 10);
export const nightsOf = ({ start, end }: Stay) => (start && end ? (Date.parse(end) - Date.parse(start)) / DAY_MS : 0);

/** The first day of the month that comes so many months after the day's own. */
export function monthOf(day: Day, later = 0): Day {
  const date = fromDay(day);
  return toDay(new Date(date.getFullYear(), date.getMonth() + later, 1));
}

/** Whole weeks from Sunday on, with null where a day belongs to another month. */
export function buildMonthGrid(first: Day): (Day | null)[] {
  const blanks = fromDay(first).getDay();
  const length = nightsOf({ start: first, end: monthOf(first, 1) });
  return Array.from({ length: Math.ceil((blanks + length) / 7) * 7 }, (_, cell) =>
    cell >= blanks && cell < blanks + length ? dayAfter(first, cell - blanks) : null,
  );
}

export const firstBlocked = (start: Day, end: Day, blocked: Day[]) =>
  blocked.filter((day) => day >= start && day < end).sort()[0];

/** Not rented itself, the day of return may be booked. Those before it may not. */
const canEnd = ({ start, end }: Stay, day: Day, blocked: Day[]) =>
  Boolean(start && !end && day > start && !firstBlocked(start, day, blocked));

/** What a press on a day makes of the stay: its end where that is possible, else a new start. */
export const pickDay = (stay: Stay, day: Day, blocked: Day[]): Stay =>
  canEnd(stay, day, blocked) ? { ...stay, end: day } : { start: day, end: null };

export type Limits = { today: Day; blocked: Day[]; minNights: number; maxNights: number };

export function canPick(stay: Stay, day: Day, { today, blocked, minNights, maxNights }: Limits) {
  if (day < today || (blocked.includes(day) && !canEnd(stay, day, blocked))) return false;
  const nights = stay.end ? 0 : nightsOf({ start: stay.start, end: day });
  return nights <= 0 || (nights >= minNights && nights <= maxNights);
}
