import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ListingAction } from '../listings/listingKit';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';
import { Sheet } from './Sheet';

type Props = { visible: boolean; onClose: () => void; title?: string; actions?: ListingAction[] };

// A phone shows no second overlay while the first one is sliding away.
const CLOSING_MS = 220;

export function ActionMenu({ visible, onClose, title, actions }: Props) {
  const styles = useFontStyles(makeStyles);
  // The screen may forget them at once, while the menu is still sliding away.
  const [shown, setShown] = useState({ title, actions });
  if (visible && (title !== shown.title || actions !== shown.actions)) setShown({ title, actions });
  const choose = (action: ListingAction) => {
    // The second press of an impatient finger.
    if (!visible) return;
    onClose();
    setTimeout(() => action.onPress?.(), CLOSING_MS);
  };
  return (
    <Sheet visible={visible} onClose={onClose} title={shown.title}>
      {shown.actions?.map((action) => {
        const danger = action.tone === 'danger';
        return (
          <Pressable key={action.key} accessibilityRole="button" onPress={() => choose(action)} style={styles.row}>
            <View style={[styles.tile, danger && styles.dangerTile]}>
              <Ionicons
                name={action.icon ?? 'ellipse-outline'}
                size={18}
                color={danger ? COLOR.dangerDark : COLOR.brandDeep}
              />
            </View>
            <Text style={[styles.label, danger && styles.danger]}>{action.label}</Text>
          </Pressable>
        );
      })}
    </Sheet>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, minHeight: font.minTap + 4, paddingVertical: 4 },
    tile: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: COLOR.brandTint,
      borderRadius: RADIUS.sm,
    },
    dangerTile: { backgroundColor: COLOR.dangerTint },
    label: { flex: 1, fontSize: font.body, fontWeight: '800', color: COLOR.ink },
    danger: { color: COLOR.dangerDark },
  });
