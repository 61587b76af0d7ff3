import { useState } from 'react';

/** A form's values, and the `value` and `onChange` of each of its fields. */
export function useFields<Form extends object>(initial: Form) {
  const [form, setForm] = useState(initial);
  const field = <Name extends keyof Form>(name: Name) => ({
    value: form[name],
    onChange: (value: Form[Name]) => setForm((typed) => ({ ...typed, [name]: value })),
  });
  return [form, field] as const;
}
