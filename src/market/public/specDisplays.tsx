/*
 * Shows a listing's answers in two ways: as a short row of chips without questions, or as tiles
 * with them. Both start from `readable`, so locked and empty answers are gone before the cut to
 * `max`.
 */
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { FactTiles } from '@/design/detail/FactTiles';
import { useLanguage } from '@/design/language/language';
import type { Glyph } from '@/design/theme/icons';
import type { ListingSpecField } from '@/lib/api/market/types';
import { labelOf, readable, textOf } from './specs';

/**
 * Null or absent `fields` count as an empty list.
 */
type Props = { fields?: ListingSpecField[] | null; max?: number };

/** A listing's first few answers, without their questions. */
export function SpecChips({ fields, max = 3, compact = false }: Props & { compact?: boolean }) {
  const { lang } = useLanguage();
  // Cutting after the filter means that a locked answer doesn't use up a place: with one locked
  // among four, the other three are still shown.
  const shown = readable(fields).slice(0, max);
  // An empty row would still take up its gap in a parent that spaces its children.
  if (shown.length === 0) return null;
  return (
    <Row wrap gap="xs">
      {shown.map((field) => (
        <Pill
          key={field.id}
          icon={(field.icon as Glyph | null) ?? undefined}
          label={textOf(field, lang)}
          text={{ size: compact ? 'micro' : 'label', numberOfLines: 1 }}
        />
      ))}
    </Row>
  );
}

/** The answers that the category marks as key specs. */
export function SpecHighlights({ fields, max = 6 }: Props) {
  const { lang } = useLanguage();
  // The highlights are picked before the cut, so a key spec in tenth place still appears if fewer
  // than six come before it.
  const facts = readable(fields)
    .filter(({ highlight }) => highlight)
    .slice(0, max)
    .map((field) => ({ key: field.id, label: labelOf(field, lang), text: textOf(field, lang) }));
  return <FactTiles columns={3} facts={facts} />;
}
