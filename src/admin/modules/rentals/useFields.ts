import { useState } from 'react';

/** A form of texts. `field(key, clean)` gives a FormField its value and its handler. */
export function useFields<Values extends Record<string, string>>(initial: Values) {
  const [values, setValues] = useState(initial);
  const change = (changed: Partial<Values>) => setValues((before) => ({ ...before, ...changed }));
  const field = (key: keyof Values, clean = (typed: string) => typed) => ({
    value: values[key] as string,
    onChange: (typed: string) => setValues((before) => ({ ...before, [key]: clean(typed) })),
  });
  return { values, field, change, reset: () => setValues(initial) };
}

export type Field = { value: string; onChange(typed: string): void };
