import { useState } from 'react';

/**
 * What is typed over stored values, or over a new thing's first ones. "Save" sleeps until `isChanged`, and sends `changed`
 * alone: what another admin has saved meanwhile stands, and shows in the fields that nobody has touched here.
 */
export function useForm<Form extends object>(stored: Form) {
  const [typed, setTyped] = useState<Partial<Form>>({});
  const form: Form = { ...stored, ...typed };
  const names = (Object.keys(typed) as (keyof Form)[]).filter(
    (name) => JSON.stringify(typed[name]) !== JSON.stringify(stored[name]),
  );
  // Once saved it follows what is stored again.
  if (names.length < Object.keys(typed).length)
    setTyped(Object.fromEntries(names.map((name) => [name, typed[name]])) as Partial<Form>);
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

export type Field = { value: string; onChange(typed: string): void };
