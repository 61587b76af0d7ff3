/** Who wants to know when a store changes. */
export function createListeners<Told extends unknown[] = []>() {
  const listeners = new Set<(...told: Told) => void>();
  return {
    subscribe(listener: (...told: Told) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(...told: Told) {
      for (const listener of listeners) listener(...told);
    },
  };
}
