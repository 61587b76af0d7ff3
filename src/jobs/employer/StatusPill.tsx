import { Pill } from '@/design/basics/Pill';
import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR } from '@/design/theme/theme';
import { applicantStatus } from './applicantStatus';

export function StatusPill({ status }: { status: string }) {
  const { lang } = useLanguage();
  const { isEasy } = useAccessibility();
  const { icon, color, easy, ...full } = applicantStatus(status);
  const label = ((isEasy && easy) || full)[lang];
  return <Pill {...{ icon, color, label }} background={`${color}14`} text={{ color: COLOR.ink800 }} />;
}
