import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { Lang } from '@/design/language/language';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { PASSWORD_RULES } from '@/lib/session/passwordRules';

type Props = { password?: string; lang?: Lang; style?: StyleProp<ViewStyle> };

/** Ticks off what a new password needs while it is typed. */
export function PasswordChecklist({ password = '', lang = 'en', style }: Props) {
  const text = useScaledStyles(texts);
  return (
    <View style={[styles.list, style]}>
      {PASSWORD_RULES.map((rule) => {
        const met = rule.test(password);
        return (
          <View
            key={rule.key}
            accessible
            accessibilityRole="checkbox"
            accessibilityState={{ checked: met, disabled: true }}
            accessibilityLabel={rule[lang]}
            style={styles.rule}
          >
            <Ionicons
              name={met ? 'checkmark-circle' : 'ellipse-outline'}
              size={15}
              color={met ? COLOR.success : COLOR.faint}
            />
            <Text style={[text.label, met && styles.met]}>{rule[lang]}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: 10, gap: 5 },
  rule: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  met: { color: COLOR.success },
});
const texts = StyleSheet.create({
  label: { flexShrink: 1, fontSize: 12, fontWeight: '700', color: COLOR.muted },
});
