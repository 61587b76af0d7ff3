/*
 * Draws the row of profile tabs and reports a tap through `onChange`. It keeps no selection of its
 * own: the parent passes `active` back in, and that alone decides which tab is highlighted.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { useProfileText } from './profileTexts';

/**
 * The order here is the order on screen. `as const` keeps the keys as literals, from which
 * `ProfileTab` is derived, so a new entry widens that type too. `ProfileScreen` shows the account
 * tab for any key it doesn't test for.
 */
const TABS = [
  { key: 'overview', label: 'tabOverview', icon: 'grid', accent: COLOR.brand },
  { key: 'account', label: 'tabAccount', icon: 'settings', accent: COLOR.brand },
  { key: 'moderator', label: 'tabModerator', icon: 'shield-checkmark', accent: MODULE.feed.accent },
] as const;
export type ProfileTab = (typeof TABS)[number]['key'];

type Props = { active: ProfileTab; onChange(tab: ProfileTab): void; moderatorBadge?: boolean };

export function TabBar({ active, onChange, moderatorBadge = false }: Props) {
  const t = useProfileText();
  return (
    <Stack padX="lg" padY="sm" background={COLOR.bg}>
      <Row
        accessibilityRole="tablist"
        align="stretch"
        pad="xs"
        radius={RADIUS.card}
        background={COLOR.surface}
        border={COLOR.line}
      >
        {TABS.map(({ key, label, icon, accent }) => {
          // The selected tab is filled with its accent and takes the solid icon; the others use
          // the same name with `-outline`, so each icon in `TABS` must exist in both forms.
          const selected = key === active;
          const tone = selected ? 'onDark' : 'body';
          return (
            <Tap
              key={key}
              role="tab"
              grow
              center
              padY="xs"
              radius={RADIUS.sm}
              label={t(label)}
              selected={selected}
              background={selected ? accent : undefined}
              onPress={() => onChange(key)}
            >
              <View>
                <Icon name={selected ? icon : `${icon}-outline`} size={18} tone={tone} />
                {key === 'moderator' && moderatorBadge && (
                  <View style={[styles.dot, { backgroundColor: selected ? COLOR.onDark : COLOR.success }]} />
                )}
              </View>
              <Text size="meta" weight={800} tone={tone} align="center" numberOfLines={2} maxFontSizeMultiplier={1.15}>
                {t(label)}
              </Text>
            </Tap>
          );
        })}
      </Row>
    </Stack>
  );
}

/**
 * Half of 8 as the radius makes the dot a circle. It is positioned against the `View` that wraps
 * just the icon, and the negative offsets push it slightly past that corner.
 */
const styles = StyleSheet.create({
  dot: { position: 'absolute', top: -1, right: -5, width: 8, height: 8, borderRadius: 4 },
});
