import { Text, type TextProps } from '@/design/basics/Text';
import { C, T, type TextLook } from '@/design/theme/admin';

type Props = Omit<TextProps, 'size' | 'tone'> & {
  look?: keyof typeof T;
  size?: number;
  /** Digits of equal width, for numbers below one another. */
  tabular?: boolean;
};

/** Words in one of the console's text styles. What is given beside `look` wins over it. */
export function AdminText({ look = 'body', tabular, style, ...given }: Props) {
  const { size, weight, spacing, lineHeight, color = C.ink, family }: TextLook = T[look];
  return (
    <Text
      {...given}
      size={given.size ?? size}
      weight={given.weight ?? weight}
      lineHeight={given.lineHeight ?? lineHeight}
      color={given.color ?? color}
      style={[{ letterSpacing: spacing, fontFamily: family }, tabular && { fontVariant: ['tabular-nums'] }, style]}
    />
  );
}

/** What stands in place of a list without rows. */
export const EmptyLine = ({ children }: { children: string }) => (
  <AdminText look="meta" align="center" style={{ padding: 22 }}>
    {children}
  </AdminText>
);
