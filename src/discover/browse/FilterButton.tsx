import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Tap } from '@/design/basics/Tap';
import { useText } from '@/design/texts/discover';
import { COLOR, RADIUS } from '@/design/theme/theme';

/** Opens the filters, and shows how many are on. */
export function FilterButton({ count, onPress }: { count: number; onPress: () => void }) {
  const t = useText();
  const isOn = count > 0;
  return (
    <Tap
      center
      radius={RADIUS.chip}
      background={isOn ? COLOR.brandDeep : COLOR.fill}
      label={t('disc_a11y_filters', { count })}
      onPress={onPress}
    >
      <Icon name="options-outline" tone={isOn ? 'onDark' : 'ink'} />
      {isOn && <Pill label={count} padX={5} padY={1} background={COLOR.surface} style={styles.count} />}
    </Tap>
  );
}

const styles = StyleSheet.create({ count: { position: 'absolute', top: -4, right: -4 } });
