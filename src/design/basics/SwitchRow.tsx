import { Pressable, StyleSheet, Switch, Text, View } from 'react-native';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS, SPACE } from '../theme/theme';

type Props = {
  title: string;
  /** A word beside the title, such as "required". */
  tag?: string;
  body?: string;
  value: boolean;
  disabled?: boolean;
  onChange: (value: boolean) => void;
};

/** Something to turn on or off, and what it does. */
export function SwitchRow({ title, tag, body, value, disabled, onChange }: Props) {
  const { font, tap } = useAccessibility();
  // The toolkit's browser form has a colour of its own for a thumb that is on.
  const inBrowsers = { activeThumbColor: COLOR.surface };
  return (
    <View style={styles.row}>
      {/* Easier to hit than the switch, which is what screen readers know. */}
      <Pressable
        accessible={false}
        focusable={false}
        disabled={disabled}
        onPress={() => onChange(!value)}
        style={[styles.words, { minHeight: tap }]}
      >
        <Text style={[styles.title, { fontSize: font.title }]}>{title}</Text>
        {tag ? <Text style={[styles.tag, { fontSize: font.label }]}>{tag}</Text> : null}
        {body ? (
          <Text style={{ fontSize: font.label, lineHeight: Math.round(font.label * 1.4), color: COLOR.muted }}>
            {body}
          </Text>
        ) : null}
      </Pressable>
      <Switch
        accessibilityLabel={title}
        value={value}
        disabled={disabled}
        onValueChange={onChange}
        trackColor={{ true: COLOR.brand, false: COLOR.lineStrong }}
        thumbColor={COLOR.surface}
        {...inBrowsers}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  words: { flex: 1, justifyContent: 'center', gap: 2 },
  title: { fontWeight: '800', color: COLOR.ink },
  tag: {
    alignSelf: 'flex-start',
    marginVertical: SPACE.xs,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.chip,
    overflow: 'hidden',
    backgroundColor: COLOR.brandBorder,
    fontWeight: '700',
    color: COLOR.brandDeep,
  },
});
