import { useWindowDimensions, type ViewStyle } from 'react-native';
import { S } from '@/design/theme/admin';

/** Whether the console is on a desk's screen, where what a phone stacks stands side by side. */
export const useIsWide = () => useWindowDimensions().width >= 1000;

/** For the body of a card whose pieces then stand on one line. */
export const ONE_LINE: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: S.xl };
