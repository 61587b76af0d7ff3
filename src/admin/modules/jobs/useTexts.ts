import { useState } from 'react';

/** The typed texts of a form. `field(name)` is what a FormField needs. */
export function useTexts<Name extends string>(initial: Record<Name, string>) {
  const [texts, setTexts] = useState(initial);
  return {
    texts,
    field: (name: Name) => ({
      value: texts[name],
      onChange: (text: string) => setTexts((former) => ({ ...former, [name]: text })),
    }),
    reset: () => setTexts(initial),
  };
}
