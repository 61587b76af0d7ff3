import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE } from '@/design/theme/theme';

export function CommentsHead({ count, isOpen, onPress }: { count: number; isOpen: boolean; onPress(): void }) {
  const t = useText();
  const label = t(count > 0 ? 'nd_comments_header_n' : 'nd_comments_header', { n: count });
  return (
    <Tap row gap="sm" padX={16} padY="lg" background={COLOR.surface} label={label} expanded={isOpen} onPress={onPress}>
      <Icon name="chatbubbles-outline" color={MODULE.news.dark} />
      <Text grow size="title" weight={900}>
        {label}
      </Text>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} tone="muted" />
    </Tap>
  );
}
