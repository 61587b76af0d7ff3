/*
 * Shows one list of named rows as radio buttons, with a search field for longer lists and a button
 * that reveals the rest of a cut one. The query belongs to the caller and comes back as a prop
 * after each keystroke; the only state here is which list was opened in full. Rows are ordered
 * first, then either cut or filtered by the query, and a press hands the row to `onPick`.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Spinner } from '@/design/basics/Spinner';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { byShownName, placeName } from '@/lib/api/city';
import { isNamed } from '../citySearch';
import type { Named } from './useCityChoice';

type Props<Item> = {
  label: string;
  placeholder: string;
  query: string;
  onQuery(query: string): void;
  /** Null while they load. A list that failed to load is empty. */
  rows: Item[] | null;
  emptyText: string;
  onRetry(): void;
  /**
   * Without it no row is marked.
   */
  selectedId?: string;
  onPick(row: Item): void;
  disabled: boolean;
};

/**
 * Applies while nothing is searched for: 20 rows show whole, 21 show the first 20 and the button.
 * The search field comes earlier, from 9 rows on.
 */
const ROW_LIMIT = 20;
const SEARCH_ABOVE = 8;

/** One level of the choice. */
export function PickList<Item extends Named>({ label, placeholder, query, rows, disabled, ...list }: Props<Item>) {
  const t = useText();
  const { lang } = useLanguage();
  // Holds the very array that was opened, not a flag. When another state brings another array, the
  // comparison with `rows` fails and the new list starts cut again, with no effect needed to reset
  // it. The hooks must stay above the early return below.
  const [shownInFull, showInFull] = useState<Item[]>();
  const heading = (
    <Text size="label" weight={700} tone="muted">
      {label}
    </Text>
  );
  // Covers both null and an empty array; the check inside tells them apart, with a spinner for
  // null and the text and retry button for empty. Below this, `rows` has at least one entry, so an
  // empty `shown` can only come from the query.
  if (!rows?.length)
    return (
      <Stack gap="sm">
        {heading}
        {rows ? (
          <>
            <Text size="meta" tone="muted">
              {list.emptyText}
            </Text>
            <Button look="text" icon="refresh" label={t('hcp_retry')} onPress={list.onRetry} />
          </>
        ) : (
          <Spinner />
        )}
      </Stack>
    );

  // A query of spaces counts as none. With 28 rows and no query, 20 show and the button offers all
  // 28; typing a letter makes this false, so the search runs over all 28 and not just the 20.
  const isCut = !query.trim() && shownInFull !== rows && rows.length > ROW_LIMIT;
  const ordered = byShownName(rows, lang);
  // Short and opened lists also pass through `isNamed` with a blank query, so it has to accept
  // each row then.
  const shown = isCut ? ordered.slice(0, ROW_LIMIT) : ordered.filter((row) => isNamed(row, query));
  return (
    <Stack gap="sm">
      {heading}
      {rows.length > SEARCH_ABOVE && (
        <Field
          {...NO_AUTOFILL}
          icon="search"
          placeholder={placeholder}
          value={query}
          onChangeText={list.onQuery}
          editable={!disabled}
        />
      )}
      {shown.length === 0 ? (
        <Text size="meta" tone="muted">
          {t('hcp_no_match', { q: query.trim() })}
        </Text>
      ) : (
        <Stack role="radiogroup" aria-label={label}>
          {shown.map((row) => {
            const selected = row.id === list.selectedId;
            return (
              <Tap
                key={row.id}
                row
                role="radio"
                selected={selected}
                disabled={disabled}
                padX="md"
                radius={RADIUS.sm}
                background={selected ? COLOR.brandTint : undefined}
                onPress={() => list.onPick(row)}
              >
                <Text grow numberOfLines={1} weight={selected ? 800 : 500} tone={selected ? 'brandDeep' : 'ink'}>
                  {placeName(row, lang)}
                </Text>
                {selected && <Icon name="checkmark-circle" tone="brand" />}
              </Tap>
            );
          })}
        </Stack>
      )}
      {isCut && (
        <Button
          look="text"
          iconRight="chevron-down"
          label={t('hcp_show_all', { n: rows.length })}
          onPress={() => showInFull(rows)}
        />
      )}
    </Stack>
  );
}
