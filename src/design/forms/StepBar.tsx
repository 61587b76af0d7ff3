import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR, type FontTable, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

type Props = {
  steps: string[];
  /** Counted from 0. */
  step: number;
  color: string;
};

const LARGEST_LABEL = 13;

/** Where somebody is on their way through a long form. */
export function StepBar({ steps, step, color }: Props) {
  const styles = useFontStyles(makeStyles);
  const here = `${step + 1}/${steps.length} ${steps[step] ?? ''}`;
  const percent = Math.max(2, (step / (steps.length - 1)) * 100);
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={here}
      aria-valuemin={1}
      aria-valuemax={steps.length}
      aria-valuenow={step + 1}
      style={styles.bar}
    >
      <View style={styles.steps}>
        {steps.map((label, place) => (
          <View key={label} style={styles.step}>
            <View style={[styles.dot, place <= step && { backgroundColor: color }]}>
              {place < step ? (
                <Ionicons name="checkmark" size={14} color={COLOR.onDark} />
              ) : (
                <Text style={[styles.number, place === step && styles.onDark]}>{place + 1}</Text>
              )}
            </View>
            {styles.hasRoom && (
              <Text numberOfLines={1} style={[styles.label, place <= step && { color }]}>
                {label}
              </Text>
            )}
          </View>
        ))}
      </View>
      {!styles.hasRoom && <Text style={[styles.here, { color }]}>{here}</Text>}
      <View style={styles.track}>
        <View style={[styles.done, { width: `${percent}%`, backgroundColor: color }]} />
      </View>
    </View>
  );
}

function makeStyles(font: FontTable) {
  const label = font.micro ?? font.label;
  return {
    /** For a label below each dot. With large letters only the present step says its name. */
    hasRoom: label <= LARGEST_LABEL,
    ...StyleSheet.create({
      bar: { gap: SPACE.sm, paddingHorizontal: SPACE.lg, paddingVertical: SPACE.md, backgroundColor: COLOR.surface },
      steps: { flexDirection: 'row' },
      step: { flex: 1, alignItems: 'center', gap: SPACE.xs },
      dot: {
        width: 24,
        height: 24,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: COLOR.fill,
        borderRadius: 12,
      },
      number: { fontSize: 12, fontWeight: '800', color: COLOR.muted },
      onDark: { color: COLOR.onDark },
      label: { fontSize: label, fontWeight: '700', color: COLOR.muted },
      here: { fontSize: font.body, fontWeight: '800' },
      track: { height: 4, overflow: 'hidden', backgroundColor: COLOR.fill, borderRadius: 2 },
      done: { height: 4, borderRadius: 2 },
    }),
  };
}
