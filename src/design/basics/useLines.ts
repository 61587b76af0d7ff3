import { useAccessibility } from '../theme/accessibility';

/** For `numberOfLines`: as many lines as hold the same words at the person's own text size. */
export function useLines() {
  const { fontScale } = useAccessibility();
  return (atNormalSize: number) => Math.ceil(atNormalSize * fontScale);
}
