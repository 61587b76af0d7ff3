import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { FormHeading } from './FormHeading';
import type { Mode } from './placeForm';

type Props = { mode: Mode | null; fee: number | null; onPick: (mode: Mode) => void };

/** Whether the place is the poster's own. */
export function ModeStep({ mode, fee, onPick }: Props) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);

  const card = (value: Mode, icon: Glyph, title: string, description: string, badge: string) => {
    const chosen = value === mode;
    const color = chosen && { color: COLOR.onDark };
    return (
      <Pressable
        accessibilityRole="button"
        aria-selected={chosen}
        aria-pressed={chosen}
        onPress={() => onPick(value)}
        style={[styles.card, chosen && styles.chosen]}
      >
        <Ionicons name={icon} size={28} color={chosen ? COLOR.onDark : MODULE.discover.dark} />
        <View style={styles.words}>
          <Text style={[styles.title, color]}>{title}</Text>
          <Text style={[styles.description, color]}>{description}</Text>
          <Text style={[styles.badge, value === 'owner' && styles.fee]}>{badge}</Text>
        </View>
      </Pressable>
    );
  };

  return (
    <>
      <FormHeading text={at('pd_poster_type', lang)} />
      {card(
        'general',
        'people-outline',
        at('pd_general_user', lang),
        at('pd_general_user_desc', lang),
        at('pd_free', lang),
      )}
      {card(
        'owner',
        'business-outline',
        at('pd_place_owner', lang),
        at('pd_place_owner_desc', lang),
        fee === null ? at('loading', lang) : `NC ${fee} ${at('pd_per_month', lang)}`,
      )}
    </>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      gap: SPACE.lg,
      padding: SPACE.xl,
      backgroundColor: MODULE.discover.tint,
      borderRadius: RADIUS.card,
    },
    chosen: { backgroundColor: MODULE.discover.dark },
    words: { flex: 1, gap: SPACE.xs },
    title: { fontSize: font.title, fontWeight: '900', color: COLOR.ink },
    description: { fontSize: font.body, lineHeight: Math.round(font.body * 1.45), color: COLOR.body },
    badge: {
      alignSelf: 'flex-start',
      marginTop: SPACE.xs,
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.xs,
      overflow: 'hidden',
      backgroundColor: COLOR.surface,
      borderRadius: RADIUS.sm,
      fontSize: font.body,
      fontWeight: '900',
      color: COLOR.successDark,
    },
    fee: { color: MODULE.offers.dark },
  });
