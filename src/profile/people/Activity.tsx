/*
 * Lists a person's activity counts by module, with the time they were last active underneath. A
 * fixed table sets the order of the cards and the counts on each; a card appears when at least one
 * of its counts is there and not zero. The heading stands even if no card follows.
 */
import { ListRow } from '@/design/basics/ListRow';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/profile';
import { glyph } from '@/design/theme/icons';
import { COLOR, MODULE, type ModuleKey, RADIUS } from '@/design/theme/theme';
import type { ActivityCounts } from '@/lib/api/profile';
import { SectionHead } from '../SectionHead';
import { timeAgoText } from './timeAgoText';

/**
 * Pairs a count with the word shown after it. last_active_at is excluded because it is a time and
 * not a number.
 */
type Figure = [count: Exclude<keyof ActivityCounts, 'last_active_at'>, word: TextKey];

/**
 * Each entry holds the module, its title and then its figures in display order. A count that is
 * missing beside a filled one shows as 0: with only jobs_posted at 3, the jobs card reads 3 with
 * the word for posted, a dot, then 0 with the word for done.
 */
const CARDS: [ModuleKey, TextKey, ...Figure[]][] = [
  ['jobs', 'ppx_jobs', ['jobs_posted', 'ppx_posted'], ['jobs_completed', 'ppx_done_2']],
  ['rentals', 'ppx_rentals', ['rentals_listed', 'ppx_listed'], ['rentals_completed', 'ppx_done_2']],
  ['market', 'ppx_market', ['marketplace_listed', 'ppx_listed'], ['marketplace_sold', 'ppx_sold']],
  ['events', 'ppx_events', ['events_posted', 'ppx_posted']],
  ['news', 'ppx_news', ['news_posted', 'ppx_posted'], ['news_helpful', 'ppx_helpful']],
];

/** A card for each module in which somebody has done anything. */
export function Activity({ counts }: { counts: Partial<ActivityCounts> }) {
  const { lang } = useLanguage();
  const t = useText();
  return (
    <>
      <SectionHead title={t('ppx_activity')} />
      {CARDS.map(
        ([module, title, ...figures]) =>
          figures.some(([count]) => counts[count]) && (
            <ListRow
              key={module}
              icon={glyph(module, true)}
              color={MODULE[module].accent}
              tint={MODULE[module].tint}
              title={t(title)}
              subtitle={figures.map(([count, word]) => `${counts[count] ?? 0} ${t(word)}`).join(' · ')}
              padX="md"
              radius={RADIUS.card}
              background={COLOR.surface}
              border={COLOR.line}
            />
          ),
      )}
      {counts.last_active_at ? (
        <Text
          size="meta"
          tone="muted"
          align="center"
        >{`${t('ppx_last_active')}: ${timeAgoText(counts.last_active_at, lang)}`}</Text>
      ) : null}
    </>
  );
}
