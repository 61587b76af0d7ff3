import { ScrollView, StyleSheet } from 'react-native';
import { Chip } from '@/design/basics/Chip';
import { Pill } from '@/design/basics/Pill';
import { useText } from '@/design/texts/chat';
import { COLOR, SPACE } from '@/design/theme/theme';
import type { ListedThreads } from '@/lib/api/chat/inbox';
import { capped, INBOX_FILTERS, type InboxFilter, outlined, unreadOf } from './inboxLooks';

type Props = { unread: ListedThreads['unread']; chosen: InboxFilter; onChoose(filter: InboxFilter): void };

export function FilterChips({ unread: unreadByKind, chosen, onChoose }: Props) {
  const t = useText();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.band}
      contentContainerStyle={styles.chips}
    >
      {INBOX_FILTERS.map((filter) => {
        const isChosen = filter === chosen;
        const unread = unreadOf(unreadByKind, filter.key);
        return (
          <Chip
            key={filter.key}
            label={t(filter.label)}
            a11y={unread > 0 ? `${t(filter.label)} ${t('cix_unread', { n: capped(unread, 9) })}` : undefined}
            icon={isChosen ? filter.icon : outlined(filter.icon)}
            iconColor={filter.dark}
            active={isChosen}
            activeColor={filter.dark}
            onPress={() => onChoose(filter)}
          >
            {unread > 0 && (
              <Pill
                label={capped(unread, 9)}
                padY={1}
                color={filter.dark}
                background={isChosen ? COLOR.surface : `${filter.dark}0F`}
                style={styles.count}
              />
            )}
          </Chip>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: SPACE.sm, paddingHorizontal: 16, paddingTop: SPACE.md, paddingBottom: SPACE.xs },
  count: { alignSelf: 'center' },
});
