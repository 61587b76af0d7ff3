/*
 * Carries a listing's unit types from database rows to editor cards and back. `hydrateUnits` fills
 * the gaps in stored rows, `newUnitFromPreset` makes a fresh card, and `serialiseUnits` turns the
 * cards into rows together with a list of what is still missing. Names are composed in English
 * from the answers a template points to, joined by " · ", and `unitWords` relies on that separator
 * to translate them part by part.
 */
import {
  applyDefaults,
  type FormValues,
  isUnfilled,
  type MagicFormField,
  pruneHiddenValues,
  validateMagicForm,
} from '../items/formFields';

/** The kinds of rooms, bikes or halls of one listing, between the editor and the database. */

export const MOST_OF_A_KIND = 500;
export const MOST_UNIT_TYPES = 30;

export type UnitPreset = { label?: string; specs?: FormValues; units_total?: number };

export type UnitTemplate = {
  fields?: MagicFormField[];
  noun?: string;
  kind?: string;
  /** The answers that make up a unit's name. */
  label_from?: string[];
  presets?: UnitPreset[];
  prompt?: string;
  hint?: string;
  price_label?: string;
};

export type StoredUnit = {
  id: string | null;
  label: string;
  unit_kind: string;
  specs: FormValues;
  price_paise: number | null;
  security_deposit_paise: number | null;
  units_total: number;
  units_occupied: number;
  sort_order: number;
  is_active: boolean;
};

/** `_key` tells the editor's cards apart, also before they are stored. */
export type EditedUnit = StoredUnit & { _key: string };

const asWords = (key: string) => key.replaceAll('_', ' ');
/**
 * Missing, zero, negative or unreadable counts become 1.
 */
const countOf = (count: unknown) => Math.max(1, Number(count) || 1);
/**
 * Null stays null, for "not set". Otherwise the amount is rounded and never below 0: 99.6 gives
 * 100, and -5 gives 0.
 */
const paiseOf = (amount: number | null) => (amount == null ? null : Math.max(0, Math.round(Number(amount) || 0)));

export function composeUnitLabel(template: UnitTemplate, specs: FormValues, fallback = 'Unit'): string {
  const parts = (template.label_from ?? []).flatMap((key) => {
    const answer = specs[key];
    if (isUnfilled(answer) || answer === false) return [];
    // A yes is told by its key, so `has_ac` reads "has ac". Of several answers only the first
    // enters the name.
    return answer === true ? asWords(key) : String(Array.isArray(answer) ? answer[0] : answer);
  });
  return parts.join(' · ') || fallback;
}

type Question = { key: string; label_hi?: string; options?: unknown[]; options_hi?: string[] };

/**
 * Puts a unit's name and its `specLine` into the reader's words. Both are stored in English, from the answers to the
 * category's questions about each unit; what an owner has written stays as it is.
 */
export function unitWords(questions: readonly Question[] | undefined, lang: string) {
  // For languages other than Hindi the map stays empty, and texts come back unchanged.
  const words = new Map<string, string>();
  for (const { key, label_hi, options = [], options_hi = [] } of lang === 'hi' ? (questions ?? []) : []) {
    if (label_hi) words.set(key.replace(/_/g, ' '), label_hi);
    // Translations are matched by position, so `options_hi` must keep the order of `options`. An
    // option without one stays in English.
    for (const [place, option] of options.entries()) words.set(String(option), options_hi[place] ?? String(option));
  }
  return (text: string) =>
    text
      .split(' · ')
      .map((part) => words.get(part) ?? part)
      .join(' · ');
}

/** The first few answers in one line. */
export function summarise(specs: FormValues): string {
  const parts: string[] = [];
  for (const [key, answer] of Object.entries(specs)) {
    if (isUnfilled(answer) || answer === false) continue;
    parts.push(answer === true ? asWords(key) : [answer].flat().join(', '));
    // A yes doesn't end the line: after three texts and a yes, a fifth answer is still added, and
    // the line ends there if that is a text.
    if (answer !== true && parts.length >= 4) break;
  }
  return parts.join(' · ');
}

export function newUnitFromPreset(
  template: UnitTemplate,
  preset: UnitPreset | undefined,
  pricePaise: number | null,
  depositPaise: number | null,
  sortOrder: number,
): EditedUnit {
  // Defaults come first, so that a name composed below also reflects answers the preset left out.
  const specs = applyDefaults(template.fields, preset?.specs);
  // There is no id before storing, so `_key` is built from the time and a random part. A price or
  // deposit of 0 is kept as null.
  return {
    id: null,
    _key: `n${Date.now()}${Math.random().toString(36).slice(2, 7)}`,
    label: preset?.label || composeUnitLabel(template, specs, template.noun ?? 'unit'),
    unit_kind: template.kind ?? 'unit',
    specs,
    price_paise: pricePaise || null,
    security_deposit_paise: depositPaise || null,
    units_total: countOf(preset?.units_total),
    units_occupied: 0,
    sort_order: sortOrder,
    is_active: true,
  };
}

const PROBLEMS = {
  en: {
    nameless: (noun: string, position: number) => `Give ${noun} #${position} a name`,
    priceless: (name: string) => `Set a price for ${name}`,
  },
  hi: {
    nameless: (noun: string, position: number) => `${noun} #${position} का नाम लिखें`,
    priceless: (name: string) => `${name} की कीमत भरें`,
  },
};

/** The list to store, and what it still lacks. */
export function serialiseUnits(edited: StoredUnit[], template: UnitTemplate = {}, lang = 'en') {
  const say = PROBLEMS[lang === 'hi' ? 'hi' : 'en'];
  const units: StoredUnit[] = [];
  const problems: string[] = [];
  // Positions count removed units too, so "#3" means the third entry of the edited list. With the
  // second one inactive, the stored orders are 10 and 30.
  edited.forEach((unit, index) => {
    if (!unit.is_active) return;
    const position = index + 1;
    const name = unit.label.trim();
    // The name is quoted in the reader's language, or as "#2" when it is blank, while the stored
    // label stays as written.
    const quoted = `"${unitWords(template.fields, lang)(name) || `#${position}`}"`;
    const price = paiseOf(unit.price_paise);
    const total = countOf(unit.units_total);
    // Only the first unanswered question of a unit is reported.
    const [unanswered] = Object.values(validateMagicForm(template.fields, unit.specs, lang));

    if (!name) problems.push(say.nameless(template.noun ?? 'unit', position));
    // A price of 0 counts as missing, just like null.
    if (!price) problems.push(say.priceless(quoted));
    if (unanswered) problems.push(`${quoted}: ${unanswered}`);
    // Units with problems are returned as well, so a caller has to look at `problems` before
    // storing. The taken count is kept between 0 and the total: 3 taken of 2 becomes 2.
    units.push({
      id: unit.id,
      label: name || `${template.noun ?? 'Unit'} ${position}`,
      unit_kind: unit.unit_kind || template.kind || 'unit',
      specs: pruneHiddenValues(template.fields, unit.specs),
      price_paise: price,
      security_deposit_paise: paiseOf(unit.security_deposit_paise),
      units_total: total,
      units_occupied: Math.min(total, Math.max(0, unit.units_occupied || 0)),
      sort_order: position * 10,
      is_active: true,
    });
  });
  return { units, problems };
}

/**
 * Columns may be absent or null, and `specs` is untyped, so its shape is tested before use.
 */
type UnitRow = { [Column in Exclude<keyof StoredUnit, 'specs'>]?: StoredUnit[Column] | null } & { specs?: unknown };

export function hydrateUnits(rows: UnitRow[] | null | undefined): EditedUnit[] {
  // Anything but an array gives an empty list. Empty labels and kinds are replaced, but zeros in
  // prices and counts are kept. A row without an id gets a key from its index, such as "h0".
  return (Array.isArray(rows) ? rows : []).map((row, index) => ({
    id: row.id ?? null,
    _key: row.id ?? `h${index}`,
    label: row.label || `Unit ${index + 1}`,
    unit_kind: row.unit_kind || 'unit',
    specs: row.specs && typeof row.specs === 'object' && !Array.isArray(row.specs) ? (row.specs as FormValues) : {},
    price_paise: row.price_paise ?? null,
    security_deposit_paise: row.security_deposit_paise ?? null,
    units_total: row.units_total ?? 1,
    units_occupied: row.units_occupied ?? 0,
    sort_order: row.sort_order ?? (index + 1) * 10,
    is_active: true,
  }));
}
