/*
 * Folds out the neighbourhoods of a city and reports the one that is tapped. The options come from
 * useNeighborhoods by the city's id. The choice belongs to the parent, which passes it back as
 * `chosen`; only whether the list is open is kept here.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Scroll } from '@/design/basics/Scroll';
import { Spinner } from '@/design/basics/Spinner';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';

/**
 * `chosen` is the id of an option, and null as long as nothing is chosen for this city.
 */
type Props = { cityId: string | null; chosen: string | null; onChoose(id: string): void };

/** The composer's choice of a neighbourhood. It begins with its list open. */
export function NeighborhoodSelect({ cityId, chosen, onChoose }: Props) {
  const t = useText();
  // Open from the start, since the composer mounts this only after the neighbourhood audience was
  // picked, and a choice is then needed before posting.
  const [isOpen, setOpen] = useState(true);
  const { options, loading } = useNeighborhoods(cityId);
  // Looked up among the loaded options, so it is undefined while they are missing or don't contain
  // the id. The header then shows the muted prompt.
  const label = options.find(({ id }) => id === chosen)?.label;

  // The message for an empty list waits for the loading to end, or it would flash up before the
  // options come. The list is at most 200 high and scrolls within the composer's own scroll view,
  // which Android allows only with nestedScrollEnabled.
  return (
    <Stack radius={RADIUS.md} border={COLOR.lineStrong}>
      <Tap row gap="sm" padX="lg" expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        <Icon name="location-outline" size={18} tone="brandDeep" />
        <Text grow weight={700} tone={label ? 'ink' : 'muted'}>
          {label ?? t('x2_orv_composer_choose_a_neighborhood')}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} tone="muted" />
      </Tap>
      {isOpen && (
        <Scroll nestedScrollEnabled showsVerticalScrollIndicator style={{ maxHeight: 200 }}>
          {loading && <Spinner />}
          {!loading && options.length === 0 && (
            <Stack pad="lg">
              <Text tone="muted">{t('x_orv_composer_no_neighborhoods_found')}</Text>
            </Stack>
          )}
          {options.map(({ id, label }) => (
            <Tap
              key={id}
              row
              padX="lg"
              role="radio"
              selected={id === chosen}
              onPress={() => {
                // Folding the list away leaves the chosen label in the header as the only sign of
                // the choice.
                onChoose(id);
                setOpen(false);
              }}
            >
              <Text grow weight={id === chosen ? 800 : 400} tone={id === chosen ? 'brandDeep' : 'ink'}>
                {label}
              </Text>
              {id === chosen && <Icon name="checkmark" size={18} tone="brandDeep" />}
            </Tap>
          ))}
        </Scroll>
      )}
    </Stack>
  );
}
