import { useState } from 'react';

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * What is typed over stored values, or over a new thing's first ones. "Save" sleeps until `isChanged`, and sends `changed`
 * alone. A field shows what is stored as soon as that changes, whatever was typed there: it was saved, maybe in other words,
 * or another admin was faster, and nobody overwrites what they haven't seen.
 */
export function useForm<Form extends object>(stored: Form) {
  const [typed, setTyped] = useState<Partial<Form>>({});
  const [seen, setSeen] = useState(stored);
  if (!isSame(seen, stored)) {
    setSeen(stored);
    setTyped(pick(typed, (name) => isSame(seen[name], stored[name])));
  }
  const form: Form = { ...stored, ...typed };
  const names = Object.keys(pick(typed, (name) => !isSame(typed[name], stored[name]))) as (keyof Form)[];
  const changedIn = <Row extends Record<keyof Form, unknown>>(row: Row): Partial<Row> =>
    Object.assign({}, ...names.map((name) => ({ [name]: row[name] })));
  const change = (part: Partial<Form>) => setTyped((before) => ({ ...before, ...part }));
  return {
    form,
    changed: changedIn(form) as Partial<Form>,
    /** The same fields of what the texts were turned into. */
    changedIn,
    isChanged: names.length > 0,
    change,
    /** For a FormField. `clean` drops what may not be typed. */
    field: <Name extends keyof Form>(name: Name, clean = (value: Form[Name]) => value) => ({
      value: form[name],
      onChange: (value: Form[Name]) => change({ [name]: clean(value) } as unknown as Partial<Form>),
    }),
    /** After something new was added. */
    reset: () => setTyped({}),
  };
}

const pick = <Part extends object>(from: Part, keeps: (name: keyof Part) => boolean) =>
  Object.fromEntries(Object.entries(from).filter(([name]) => keeps(name as keyof Part))) as Part;

export type Field = { value: string; onChange(typed: string): void };
