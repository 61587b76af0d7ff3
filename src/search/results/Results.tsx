import { SEARCH_MODULE_BY_KEY, SEARCH_MODULE_ROUTE } from '@/constants/search/searchModules';
import { Button } from '@/design/basics/Button';
import { ListEnd } from '@/design/basics/ListEnd';
import { Row, Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useAnnounced } from '@/design/basics/useAnnounced';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/search';
import { itemKey, type SearchItem } from '@/lib/search/searchResult';
import { upTo500 } from '@/lib/values/numbers';
import type { Explore } from '../explore/useExplore';
import type { Answer } from '../explore/useSearchRun';
import { moduleName, themeOf } from './catalogueNames';
import { ModuleTile } from './ModuleTile';
import { ResultCard } from './ResultCard';
import { Skeleton } from './Skeleton';

type Props = {
  explore: Explore;
  answer: Answer;
  onOpen: (item: SearchItem) => void;
  onBrowseModule: (module: string) => void;
};

/** The first results of every module, or the pages of one. They stay, dimmed, until the next reply is there. */
export function Results({ explore, answer, onOpen, onBrowseModule }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { status, nextFailed, loadMore } = explore.run;
  const { module } = explore.filters;
  const { groups, items, total, did_you_mean: foundBy } = answer.reply;
  const isLoading = status === 'loading';
  const counted = t(byCount('srch_results_n', total), { n: upTo500(total) });
  const shownFor = foundBy && t('srch_showing', { q: foundBy });
  useAnnounced(!isLoading && total > 0 && [shownFor, counted].filter(Boolean).join('. '));
  if (total === 0) return isLoading ? <Skeleton /> : <NothingFound explore={explore} answer={answer} />;

  const cards = (found: SearchItem[]) =>
    found.map((item) => <ResultCard key={itemKey(item)} item={item} q={answer.q} onOpen={onOpen} />);
  return (
    <Stack gap="md" style={isLoading && { opacity: 0.6 }}>
      {shownFor && <Text weight={700}>{shownFor}</Text>}
      <Text size="label" weight={700} tone="body">
        {counted}
      </Text>
      {groups
        .filter((group) => SEARCH_MODULE_BY_KEY[group.module])
        .map((group) => (
          <Stack key={group.module} gap="sm">
            <Row gap="sm" style={{ minHeight: 32 }}>
              <ModuleTile module={group.module} size={28} />
              <Text shrink heading size="title" weight={800} color={themeOf(group.module).dark}>
                {moduleName(group.module, lang)}
              </Text>
              <Text grow size="label" weight={700} tone="body">
                {upTo500(group.count)}
              </Text>
              {group.count > group.items.length && (
                <Button
                  look="text"
                  text={{ size: 'label' }}
                  label={t('srch_see_all', { n: upTo500(group.count) })}
                  onPress={() => explore.toggleModule(group.module)}
                />
              )}
            </Row>
            {cards(group.items)}
          </Stack>
        ))}
      {cards(items)}
      <ListEnd list={{ loading: status === 'loadingMore' && 'more', nextFailed, loadMore }} />
      {SEARCH_MODULE_ROUTE[module] && items.length >= total && (
        <Button
          look="outlined"
          iconRight="chevron-forward"
          label={t('srch_open_dest', { name: moduleName(module, lang) })}
          onPress={() => onBrowseModule(module)}
        />
      )}
    </Stack>
  );
}

function NothingFound({ explore, answer: { q, reply } }: Pick<Props, 'explore' | 'answer'>) {
  const t = useText();
  // Where other modules have something, "Search everything" leads there.
  const meant = reply.modules.length === 0 && reply.did_you_mean;
  return (
    <StatePanel
      isNews
      icon="search"
      title={q ? t('srch_none_title', { q }) : t('srch_none_browse')}
      body={meant ? undefined : t('srch_none_sub')}
    >
      {meant ? (
        <Tap center onPress={() => explore.runQuery(meant)}>
          <Text weight={600} tone="body" align="center">
            {t('srch_did_you_mean')}{' '}
            <Text weight={800} tone="brandDeep" style={{ textDecorationLine: 'underline' }}>
              {meant}
            </Text>
          </Text>
        </Tap>
      ) : null}
      {explore.filters.module !== 'all' && <Button label={t('srch_search_all')} onPress={explore.clearFilters} />}
    </StatePanel>
  );
}
