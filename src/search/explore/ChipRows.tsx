/*
 * Draws up to three horizontally scrolling rows of chips: modules, categories and subcategories.
 * The lists and counts come from the reply of the current search run, while the chosen chips come
 * from the filters that explore holds. A press doesn't change anything here; it calls explore, and
 * the filters and answer that come back decide what is drawn next. The helpers from filters.ts put
 * the chosen chip at the front of the first two rows, and the subcategories keep the order of the
 * reply.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { SEARCH_MODULE_BY_KEY } from '@/constants/search/searchModules';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/search';
import { SPACE } from '@/design/theme/theme';
import { sumCounts } from '@/lib/search/searchResult';
import { categoryName, glyphOf, moduleName, subcategoryName, themeOf } from '../results/catalogueNames';
import { orderedCats, orderedModules } from './filters';
import { SearchChip } from './SearchChip';
import type { Explore } from './useExplore';

/** Narrows the results to a module, a category and a subcategory. */
export function ChipRows({ explore }: { explore: Explore }) {
  const t = useText();
  const { lang } = useLanguage();
  // With a query, the module row starts with a chip for everything found. Without one that chip is
  // left out, but the row is drawn even when nothing was found, so the chosen module stays there
  // to be switched off.
  const { hasQuery, filters } = explore;
  // Before the first answer all three lists fall back to empty. With a query no row is drawn then;
  // without one the module row still stands.
  const { modules = [], categories = [], subcategories = [] } = explore.run.answer?.reply ?? {};
  // Modules that the app's table lacks are dropped before the counts are summed, so the total on
  // the first chip doesn't include results that no chip here stands for.
  const found = modules.filter(({ module, count }) => SEARCH_MODULE_BY_KEY[module] && count > 0);
  const names = categories.map(({ module, id, label, label_hi }) => categoryName(module, id, label, lang, label_hi));
  // A name is ambiguous when it stands at two positions. For Bikes, Cars, Bikes the first and last
  // positions of Bikes are 0 and 2, so both of its chips get the module's name; Cars has 1 and 1
  // and goes without.
  const isAmbiguous = (name: string) => names.indexOf(name) !== names.lastIndexOf(name);

  // The chosen chip moves to the front: a new key brings its row back there.
  return (
    <>
      {(found.length > 0 || !hasQuery) && (
        <ChipRow key={filters.module}>
          {hasQuery && (
            <SearchChip
              label={t('srch_all')}
              count={sumCounts(found)}
              on={filters.module === 'all'}
              onPress={explore.clearFilters}
            />
          )}
          {orderedModules(filters.module, found).map(({ module, count }) => (
            <SearchChip
              key={module}
              closable
              icon={glyphOf(module)}
              theme={themeOf(module)}
              label={moduleName(module, lang)}
              count={count}
              on={module === filters.module}
              onPress={() => explore.toggleModule(module)}
            />
          ))}
        </ChipRow>
      )}
      {categories.length > 0 && (
        <ChipRow key={`${filters.module}:${filters.category}`}>
          {orderedCats(categories, filters.module, filters.category).map(({ module, id, label, label_hi, count }) => {
            // Takes the same arguments as the names above. A differing string wouldn't be found
            // among them, both positions would be -1, and two chips with the same name couldn't be
            // told apart.
            const name = categoryName(module, id, label, lang, label_hi);
            return (
              <SearchChip
                key={`${module}:${id}`}
                small
                closable
                dot={filters.module === 'all'}
                theme={themeOf(module)}
                label={name}
                module={isAmbiguous(name) ? moduleName(module, lang) : undefined}
                count={count}
                on={module === filters.module && id === filters.category}
                onPress={() => explore.pickCategory(module, id)}
              />
            );
          })}
        </ChipRow>
      )}
      {filters.category !== null && subcategories.length > 1 && (
        <ChipRow>
          {subcategories.map(({ module, id, label, count }) => (
            <SearchChip
              key={id}
              small
              closable
              theme={themeOf(module)}
              label={subcategoryName(module, id, label, lang)}
              count={count}
              on={id === filters.subcategory}
              onPress={() => explore.toggleSubcategory(id)}
            />
          ))}
        </ChipRow>
      )}
    </>
  );
}

/**
 * A press on a chip counts at once even while the keyboard is up; by default the first tap in a
 * ScrollView would merely close the keyboard.
 */
const ChipRow = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={{ gap: SPACE.sm, paddingHorizontal: FEED_GUTTER, paddingVertical: SPACE.xs }}
  >
    {children}
  </ScrollView>
);
