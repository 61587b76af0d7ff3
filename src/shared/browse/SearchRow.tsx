import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { SearchField } from '@/design/basics/SearchField';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { useText } from '@/design/texts/common';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { Browse } from './useBrowse';

type Props = {
  browse: Browse;
  placeholder: string;
  /** What screen readers call the field. */
  label?: string;
  /** The button beside the field, with the number of filters that are on. */
  filters?: { count: number; onOpen: () => void };
};

/** The search field of a list's band. */
export function SearchRow({ browse, placeholder, label = placeholder, filters }: Props) {
  return (
    <Row gap="md" padX={16}>
      <SearchField
        value={browse.query}
        onChangeText={browse.setQuery}
        onFocus={() => browse.setTyping(true)}
        onBlur={() => browse.setTyping(false)}
        placeholder={placeholder}
        accessibilityLabel={label}
        style={styles.field}
      />
      {filters && <FilterButton {...filters} />}
    </Row>
  );
}

function FilterButton({ count, onOpen }: NonNullable<Props['filters']>) {
  const t = useText();
  const isOn = count > 0;
  return (
    <Tap
      center
      radius={RADIUS.chip}
      background={isOn ? COLOR.brandDeep : COLOR.fill}
      label={t('disc_a11y_filters', { count })}
      onPress={onOpen}
    >
      <Icon name="options-outline" tone={isOn ? 'onDark' : 'ink'} />
      {isOn && (
        <Pill
          label={count}
          padX={5}
          padY={1}
          background={COLOR.surface}
          border={COLOR.brandDeep}
          style={styles.count}
        />
      )}
    </Tap>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  count: { position: 'absolute', top: -4, right: -4 },
});
