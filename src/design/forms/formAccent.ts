import { createContext, useContext } from 'react';

export type FormAccent = { accent: string | null; tint: string | null };

/** Colours the form widgets inside it: `<FormAccentProvider value={{ accent, tint }}>`. */
export const FormAccentProvider = createContext<FormAccent>({ accent: null, tint: null });

/** Both are null where no form sets them. */
export const useFormAccent = () => useContext(FormAccentProvider);
