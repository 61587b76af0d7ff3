/*
 * Lists what the typed query may lead to, above the results. Completions come from the server's
 * reply, while screens and categories are worked out on the device from the query, so those can
 * appear before any answer does. Both kinds go through the same row component and differ in
 * picture, second line and what a press does: run a new query, open a screen through the host's
 * callback, or hand the target to explore.
 */
import { type ReactNode, useMemo } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/search';
import { useAccessibility } from '@/design/theme/accessibility';
import { moduleName, themeOf } from '../results/catalogueNames';
import { ModuleTile } from '../results/ModuleTile';
import { type Destination, EXPLORE_DESTINATIONS, suggestionRows } from './suggestionRows';
import type { Explore } from './useExplore';

/**
 * Opening a screen is left to the caller; the other presses go straight to explore.
 */
type Props = { explore: Explore; onDestination: (screen: Destination) => void };

/** Completions of the query, then the screen and the categories that it may mean. */
export function Suggestions({ explore, onDestination }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // The matching depends on the query alone, so the rows are kept while other parts of the search
  // state change, such as an arriving answer.
  const rows = useMemo(() => suggestionRows(explore.q), [explore.q]);
  // At most three completions are shown. With the five rows that suggestionRows allows, the card
  // holds eight at the most. Without an answer the whole chain ends early and the list is empty.
  const completions = explore.run.answer?.reply.completions.slice(0, 3) ?? [];
  // Must stay below the hooks, which have to run in the same order on each draw. Without it an
  // empty card would be left standing.
  if (rows.length + completions.length === 0) return null;

  return (
    <Card pad={0} gap={0}>
      {completions.map((text) => (
        <Suggestion
          key={text}
          title={text}
          picture={<IconTile name="search" size={34} background="transparent" />}
          end={<Icon name="arrow-up" size={16} tone="muted" style={{ transform: [{ rotate: '-45deg' }] }} />}
          onPress={() => explore.runQuery(text)}
        />
      ))}
      {rows.map((row) =>
        row.kind === 'dest' ? (
          <Suggestion
            key={row.key}
            title={t('srch_open_dest', { name: t(EXPLORE_DESTINATIONS[row.screen]) })}
            picture={<IconTile name="open-outline" size={34} radius={10} />}
            onPress={() => onDestination(row.screen)}
          />
        ) : (
          <Suggestion
            key={row.key}
            title={row.label[lang]}
            below={t('srch_in_module', { module: moduleName(row.module, lang) })}
            color={themeOf(row.module).dark}
            picture={<ModuleTile module={row.module} size={34} />}
            onPress={() => explore.openTarget(row)}
          />
        ),
      )}
    </Card>
  );
}

/**
 * What one row needs, whichever kind of suggestion it stands for.
 */
type RowProps = {
  title: string;
  /**
   * Missing or empty leaves out the second line, and the spoken label is then the title alone.
   */
  below?: string;
  /**
   * Colours the second line, not the title.
   */
  color?: string;
  picture: ReactNode;
  /**
   * Takes the place of the arrow at the end. Completions use it for a slanted arrow, as they lead
   * to another query and not to a screen.
   */
  end?: ReactNode;
  onPress: () => void;
};

/**
 * The title is cut to one line, but the spoken label holds it in full, followed by the second line
 * if there is one.
 */
function Suggestion({ title, below, color, picture, end, onPress }: RowProps) {
  const { tap } = useAccessibility();
  return (
    <Tap
      row
      gap="md"
      padX={12}
      padY="xs"
      least={tap + 4}
      label={below ? `${title}, ${below}` : title}
      onPress={onPress}
    >
      {picture}
      <Stack grow>
        <Text weight={700} lines={1}>
          {title}
        </Text>
        {below ? (
          <Text size="label" weight={600} color={color}>
            {below}
          </Text>
        ) : null}
      </Stack>
      {end ?? <Icon name="chevron-forward" size={16} tone="muted" />}
    </Tap>
  );
}
