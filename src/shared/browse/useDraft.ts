import { useState } from 'react';

/** A sheet's own copy of what it edits. Each time the sheet opens, the copy starts from `value` again. */
export function useDraft<Value>(visible: boolean, value: Value) {
  const [draft, setDraft] = useState(value);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setDraft(value);
  }
  return [draft, setDraft] as const;
}
