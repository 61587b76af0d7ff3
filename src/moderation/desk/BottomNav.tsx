/*
 * Draws the row of three tabs under the desk. It keeps no state: the parent passes the active tab
 * in and learns of a press through `onSelect`, so the highlight moves only when the parent changes
 * `active`. The tab list is the one source for the ids, labels and icon pairs.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S, T } from '@/design/theme/moderation';
import { ModText } from '../kit/ModText';
import { Press } from '../kit/Press';

const MODERATOR_TABS = [
  { id: 'queues', label: 'Queues', icon: 'reorder-three-outline', iconOn: 'reorder-three' },
  { id: 'tasks', label: 'Tasks', icon: 'clipboard-outline', iconOn: 'clipboard' },
  { id: 'me', label: 'Me', icon: 'person-outline', iconOn: 'person' },
] as const;
/**
 * The literal ids come from `as const`; without it this would be plain `string` and a wrong tab id
 * would compile.
 */
type TabId = (typeof MODERATOR_TABS)[number]['id'];

export function BottomNav({ active, onSelect }: { active: TabId; onSelect(id: TabId): void }) {
  return (
    <Row role="tablist" background={C.surface} style={{ borderTopWidth: 1, borderTopColor: C.hairline }}>
      {MODERATOR_TABS.map(({ id, label, icon, iconOn }) => {
        // Being active changes icon, tint and text together. Pressing the active tab still calls
        // `onSelect`.
        const isOn = id === active;
        return (
          <Press
            key={id}
            role="tab"
            selected={isOn}
            grow
            center
            gap={2}
            padY={S.s}
            ripple={false}
            scaleTo={0.94}
            onPress={() => onSelect(id)}
          >
            <Stack padX={S.lg} padY={3} radius={R.pill} background={isOn ? C.accentTint : undefined}>
              <Icon name={isOn ? iconOn : icon} color={isOn ? C.accentPressed : C.inkMuted} />
            </Stack>
            <ModText style={[T.navLabel, isOn ? { color: C.ink, fontWeight: '700' } : { color: C.inkTertiary }]}>
              {label}
            </ModText>
          </Press>
        );
      })}
    </Row>
  );
}
