/*
 * Renders a message's text with its links underlined and pressable. The text is cut into
 * stretches, each link is matched to an action, and a stretch without one stays plain text.
 */
import { Text, type TextProps } from '@/design/basics/Text';
import { splitAtLinks } from '@/lib/chat/messageContent';
import { parseItemLink } from '@/lib/items/itemLinks';
import { openLink } from '@/platform/openLink';
import { useItemOpener } from '../../items/useItemOpener';

type Props = TextProps & {
  text: string;
  /** Links that lead out of the app: only between friends. */
  allowExternal: boolean;
};

export function LinkedText({ text, allowExternal, ...look }: Props) {
  const openerOf = useItemOpener();
  // An item of the app is tried first, whatever `allowExternal` says. Any other link needs both
  // that flag and https, so an http link can't be pressed.
  const actionOf = (link: string) =>
    openerOf(parseItemLink(link)) ?? (allowExternal && /^https:/i.test(link) ? () => void openLink(link) : null);

  return (
    <Text {...look}>
      {splitAtLinks(text).map((stretch, place) => {
        // Odd places are the links: of "see", link, "now" only place 1 is tried.
        const open = place % 2 === 1 && actionOf(stretch);
        if (!open) return stretch;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a stretch of text is known by its place alone
          <Text key={place} accessibilityRole="link" weight={700} onPress={open} style={UNDERLINED}>
            {stretch}
          </Text>
        );
      })}
    </Text>
  );
}

const UNDERLINED = { textDecorationLine: 'underline' } as const;
