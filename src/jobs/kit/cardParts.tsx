import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { nameFrom } from '@/design/language/aloud';
import { useLanguage } from '@/design/language/language';
import type { Glyph } from '@/design/theme/icons';
import { C, S, T } from '@/design/theme/jobs';
import { timeAgo } from '@/lib/values/ages';
import { CardShell } from './frames';
import { withTap } from './tap';

/** A word or two behind an icon. */
export function Fact({
  icon,
  text,
  label,
  color = C.text2,
  iconColor = color,
}: {
  icon: Glyph;
  text: string;
  /** For screen readers, where the text says too little without its icon. */
  label?: string;
  color?: string;
  iconColor?: string;
}) {
  return (
    <Row gap={S.xs} {...(label && { role: 'img', 'aria-label': label })} style={{ flexShrink: 1 }}>
      <Icon name={icon} size={13} color={iconColor} />
      <Text shrink size={12} weight={700} color={color}>
        {text}
      </Text>
    </Row>
  );
}

export function Age({ of }: { of?: string | null }) {
  return (
    <Text {...T.meta} style={{ marginLeft: 'auto' }}>
      {timeAgo(of, useLanguage().lang)}
    </Text>
  );
}

/** The last row of a card, below a hairline. */
export function CardFoot({ children }: { children: ReactNode }) {
  return (
    <Row
      wrap
      gap={S.sm}
      justify="space-between"
      style={{ paddingTop: S.sm, borderTopWidth: 1, borderTopColor: C.border }}
    >
      {children}
    </Row>
  );
}

type Props = {
  accent?: string;
  top: ReactNode;
  /** A button at the end of the top row. */
  corner?: ReactNode;
  body: ReactNode;
  /** What the card says, `body` and `top` included. */
  spoken: (string | null | undefined | false)[];
  onPress: () => void;
  children?: ReactNode;
};

/**
 * A card that opens something and has buttons of its own. For screen readers `body` is the button that opens it, and
 * says everything at once; what else only shows its words is `aria-hidden`.
 */
export function OpeningCard({ accent, top, corner, body, spoken, onPress, children }: Props) {
  return (
    <CardShell role="none" accent={accent} onPress={onPress}>
      <Row gap={6}>
        <Row grow aria-hidden gap={6}>
          {top}
        </Row>
        {corner}
      </Row>
      <Tap least={24} gap={2} pressedStyle={null} label={nameFrom(spoken)} onPress={withTap(onPress)}>
        {body}
      </Tap>
      {children}
    </CardShell>
  );
}
