import { useEffect, useState } from 'react';

/** A value once it has stayed the same for a while, as words that somebody has stopped typing. `before` stands until then. */
export function useSettled<Value>(value: Value, afterMs: number, before = value): Value {
  const [settled, settle] = useState(before);
  useEffect(() => {
    const timer = setTimeout(() => settle(value), afterMs);
    return () => clearTimeout(timer);
  }, [value, afterMs]);
  return settled;
}
