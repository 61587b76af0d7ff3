/*
 * Fills the list while there is neither a query nor a module filter. Recent searches come from
 * explore; popular terms and the number of entries per module come from the start data, which may
 * arrive later or not at all. Each of the three sections appears only when it has something to
 * show, and a panel with a hint stands in when all are empty. Pressing a text runs it as a query,
 * and pressing a tile switches its module filter on, so either one leads away from this panel.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SEARCH_MODULES } from '@/constants/search/searchModules';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/search';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { AppSearchResult } from '@/lib/search/searchResult';
import { upTo500 } from '@/lib/values/numbers';
import { ModuleTile } from '../results/ModuleTile';
import { SearchChip } from './SearchChip';
import type { Explore } from './useExplore';

/**
 * The start data may be null or missing, for instance while it loads. The recent searches don't
 * depend on it and are shown regardless.
 */
type Props = { explore: Explore; cityName: string; start?: AppSearchResult | null };

/** What there is to press before anything is typed: recent searches, popular terms and the modules. */
export function StartPanel({ explore, cityName, start }: Props) {
  const t = useText();
  // In easy mode each module tile takes the full width instead of sharing its line with another.
  const { tap, isEasy } = useAccessibility();
  // The texts themselves serve as keys below, as do the popular terms, so neither list may hold
  // the same text twice.
  const { recent, runQuery } = explore;
  const trending = start?.trending ?? [];
  // Tiles keep the order of the app's own module table, not that of the reply. A module that the
  // reply doesn't mention counts as 0 and drops out, so without start data there are no tiles at
  // all.
  const tiles = SEARCH_MODULES.map((row) => ({
    ...row,
    count: start?.modules.find(({ module }) => module === row.key)?.count ?? 0,
  })).filter(({ count }) => count > 0);
  // The sum is 0 just when all three lists are empty. That is also so while the start data loads
  // for somebody without recent searches, who sees this hint first.
  if (recent.length + trending.length + tiles.length === 0)
    return <StatePanel icon="search" title={t('srch_start_title')} body={t('srch_start_sub')} />;

  // A recent search has two targets side by side: the text runs it again, the cross removes it
  // from the list. The cross has the same label in every row, so it carries the text as its hint
  // for screen readers.
  return (
    <>
      {recent.length > 0 && (
        <Section
          title={t('srch_recent')}
          link={
            <Button
              look="text"
              least={32}
              text={{ size: 'label' }}
              label={t('srch_clear')}
              onPress={explore.clearRecent}
            />
          }
        >
          <Card pad={0} gap={0}>
            {recent.map((text, index) => (
              <Row key={text} style={index > 0 && styles.parted}>
                <Tap row grow gap="md" padX={12} least={tap + 2} label={text} onPress={() => runQuery(text)}>
                  <Icon name="time-outline" size={18} tone="muted" />
                  <Text grow lines={1}>
                    {text}
                  </Text>
                </Tap>
                <Tap center label={a11yLabel('a11y_close')} hint={text} onPress={() => explore.removeRecent(text)}>
                  <Icon name="close" size={18} tone="muted" />
                </Tap>
              </Row>
            ))}
          </Card>
        </Section>
      )}
      {trending.length > 0 && (
        <Section title={t('srch_trending', { city: cityName })}>
          <Row wrap gap="sm">
            {trending.map((term) => (
              <SearchChip key={term} icon="trending-up" label={term} onPress={() => runQuery(term)} />
            ))}
          </Row>
        </Section>
      )}
      {tiles.length > 0 && (
        <Section title={t('srch_browse')}>
          <Row wrap justify="space-between" align="stretch" style={styles.grid}>
            {tiles.map(({ key, theme, label, count }) => (
              <Tap
                key={key}
                row
                gap="md"
                pad="sm"
                least={tap + 12}
                radius={RADIUS.md}
                background={COLOR.surface}
                border={COLOR.line}
                label={`${t(label)}, ${t('srch_live_n', { n: upTo500(count) })}`}
                onPress={() => explore.toggleModule(key)}
                style={{ width: isEasy ? '100%' : '48.5%' }}
              >
                <ModuleTile module={key} size={40} />
                <Stack grow>
                  <Text weight={800}>{t(label)}</Text>
                  <Text size="label" weight={600} color={MODULE[theme].dark}>
                    {t('srch_live_n', { n: upTo500(count) })}
                  </Text>
                </Stack>
              </Tap>
            ))}
          </Row>
        </Section>
      )}
    </>
  );
}

/**
 * The title grows to fill its line, which pushes the optional link to the far end.
 */
const Section = ({ title, link, children }: { title: string; link?: ReactNode; children: ReactNode }) => (
  <Stack gap="sm">
    <Row>
      <Text grow heading size="title" weight={800}>
        {title}
      </Text>
      {link}
    </Row>
    {children}
  </Stack>
);

/**
 * The hairline is drawn above each recent search but the first, so the card has no line at its top
 * edge. The grid sets a gap between rows only: two tiles of 48.5% leave 3% between them, which is
 * 9 at a width of 300, and a column gap of 10 would push the second tile onto the next line.
 */
const styles = StyleSheet.create({
  parted: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLOR.lineStrong },
  grid: { rowGap: 10 },
});
