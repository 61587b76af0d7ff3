import { createContext, type ReactNode, useContext, useState } from 'react';

const Kept = createContext<Map<string, unknown> | null>(null);

/** Around a screen with sheets that people write in: what `useKept` holds lives as long as the screen. */
export function KeepsWhatIsTyped({ children }: { children: ReactNode }) {
  const [kept] = useState(() => new Map<string, unknown>());
  return <Kept value={kept}>{children}</Kept>;
}

/**
 * State that a sheet finds again when it is opened anew: people close a half-written complaint to look something up in the
 * chat behind it. The key names the deal too, so that nothing written about one shows for another.
 */
export function useKept<Value>(key: string, start: Value) {
  const kept = useContext(Kept);
  const [value, setValue] = useState(() => (kept?.has(key) ? (kept.get(key) as Value) : start));
  function keep(next: Value) {
    kept?.set(key, next);
    setValue(next);
  }
  return [value, keep] as const;
}
