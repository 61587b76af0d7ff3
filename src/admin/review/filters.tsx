/*
 * Two controls for narrowing a list: a search box and a chip that opens a day picker. Both hand
 * the result to the caller through a callback. The search field keeps the text being typed to
 * itself, while the chosen day belongs to the caller.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { rightDate } from '@/lib/clock';
import { IconButton } from '../kit/Button';
import { Chip } from '../kit/Chip';
import { DaySheet } from '../kit/DaySheet';
import { SearchBox } from '../kit/SearchBox';

type SearchProps = { placeholder: string; onSearch(text: string): void; asTyped?: boolean };

/** Searches at the keyboard's search key, or `asTyped`, and when it is cleared. */
export function SearchField({ placeholder, onSearch, asTyped }: SearchProps) {
  const [typed, setTyped] = useState('');
  // Typing and the clear button both come through here. An emptied box searches at once with '',
  // so the list does not stay narrowed by a text that is gone.
  const change = (text: string) => {
    setTyped(text);
    // The emptiness test is on the untrimmed text, so lone spaces start no search until the search
    // key is pressed.
    if (asTyped || !text) onSearch(text.trim());
  };
  return (
    <Row gap={S.sm}>
      <SearchBox
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        value={typed}
        onChange={change}
        onSubmitEditing={() => onSearch(typed.trim())}
        style={{ flex: 1 }}
      />
      {typed ? <IconButton icon="close" accessibilityLabel="Clear search" onPress={() => change('')} /> : null}
    </Row>
  );
}

type DayProps = { label: string; title: string; value: Date | null; onPick(day: Date): void };

/** One end of a span of days. */
export function DayChip({ label, title, value, onPick }: DayProps) {
  // Only whether the sheet is open is kept here. With no day chosen yet, the sheet starts from
  // rightDate().
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Chip label={label} active={!!value} onPress={() => setOpen(true)} />
      <DaySheet
        past
        visible={isOpen}
        title={title}
        value={value ?? rightDate()}
        onPick={onPick}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
