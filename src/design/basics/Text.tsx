import { createContext, type Ref, useContext, useImperativeHandle } from 'react';
import { Text as BareText, type TextProps as BareTextProps, type TextStyle } from 'react-native';
import { saidAs, voiceOf } from '@/platform/screenReader';
import { agesAloud } from '../language/aloud';
import { roundTo, useAccessibility } from '../theme/accessibility';
import { type TextSize, textRatio, textSize } from '../theme/textScale';
import { COLOR, type ColorName } from '../theme/theme';
import { useScreenHeading } from './useScreenHeading';

export type TextProps = BareTextProps & {
  ref?: Ref<BareText>;
  /** A name of the font table, or a number at normal text size. Both grow with the person's settings. */
  size?: TextSize;
  /** The size stays as given: for a logo, or letters in a circle that doesn't grow. */
  fixed?: boolean;
  tone?: ColorName;
  /** For a colour that is no `tone`, such as a module's. */
  color?: string;
  weight?: 400 | 500 | 600 | 700 | 800 | 900;
  align?: TextStyle['textAlign'];
  /** The line height as a multiple of the size. */
  leading?: number;
  /** The line height at normal text size. */
  lineHeight?: number;
  /** The most lines at normal text size; larger text gets more, so the same words fit. */
  lines?: number;
  heading?: boolean;
  /** What screen readers say instead. An age such as "11m" needs none. */
  aloud?: string;
  /** In a row: takes the room that is left. */
  grow?: boolean;
  /** In a row: wraps rather than pushing its neighbours out. */
  shrink?: boolean;
};

const IsNested = createContext(false);

/** Every word on a screen. Inside another `Text` it inherits whatever it doesn't set. */
export function Text(props: TextProps) {
  const isNested = useContext(IsNested);
  const settings = useAccessibility();
  const { size = isNested ? undefined : 'body', tone = isNested ? undefined : 'ink', color, ...more } = props;
  const { fixed, weight, align, leading, lineHeight, lines, heading, aloud, grow, shrink, children, ...text } = more;

  const fontSize = fixed && typeof size === 'number' ? size : size && textSize(size, settings);
  const look: TextStyle = {};
  if (fontSize) look.fontSize = fontSize;
  if (fontSize && leading) look.lineHeight = roundTo(1, fontSize * leading);
  if (lineHeight)
    look.lineHeight = roundTo(1, lineHeight * (fixed ? 1 : textRatio(settings.fontScale, settings.isEasy)));
  if (color || tone) look.color = color ?? (tone && COLOR[tone]);
  if (weight) look.fontWeight = `${weight}`;
  if (align) look.textAlign = align;
  if (grow) look.flex = 1;
  if (shrink) look.flexShrink = 1;

  const said = aloud ?? (typeof children === 'string' ? agesAloud(children) : undefined);
  const Words = heading ? Heading : BareText;
  return (
    <Words
      {...voiceOf(said ?? children)}
      numberOfLines={lines && Math.ceil(lines * settings.fontScale)}
      {...text}
      {...(said && saidAs(said))}
      style={[look, text.style]}
    >
      {typeof children === 'object' ? <IsNested value>{children}</IsNested> : children}
    </Words>
  );
}

/** The first one of a screen is where people who hear the app begin. */
function Heading({ ref, ...text }: BareTextProps & { ref?: Ref<BareText> }) {
  const own = useScreenHeading<BareText>();
  useImperativeHandle(ref, () => own.current as BareText);
  return <BareText accessibilityRole="header" {...text} ref={own} />;
}
