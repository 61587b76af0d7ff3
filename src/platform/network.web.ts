/**
 * Reads the state of the connection from the browser's `navigator`, and listens to the window and,
 * where there is one, the connection object for changes.
 */
type Connection = EventTarget & { type?: string };

/** Most browsers tell only whether there is a connection: then its kind is "other". */
export function onNetworkChange(listener: (type: string) => void): () => void {
  if (typeof window === 'undefined') return () => {};
  const { connection } = navigator as Navigator & { connection?: Connection };
  // Being offline outweighs the kind: a connection of type "wifi" is then still reported as
  // "none".
  const report = () => listener(navigator.onLine ? (connection?.type ?? 'other') : 'none');
  const sources: [EventTarget | undefined, string][] = [
    [window, 'online'],
    [window, 'offline'],
    [connection, 'change'],
  ];
  for (const [source, event] of sources) source?.addEventListener(event, report);
  report();
  return () => {
    for (const [source, event] of sources) source?.removeEventListener(event, report);
  };
}

export const isOnline = async (): Promise<boolean> => navigator.onLine;
/**
 * Without a `navigator` this gives true.
 */
export const hasNetwork = (): boolean => globalThis.navigator?.onLine !== false;
