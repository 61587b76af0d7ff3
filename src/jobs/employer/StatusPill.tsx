import { Pill } from '@/design/basics/Pill';
import { useLanguage } from '@/design/language/language';
import { COLOR } from '@/design/theme/theme';
import { applicantStatus } from './applicantStatus';

export function StatusPill({ status }: { status: string }) {
  const { icon, color, [useLanguage().lang]: label } = applicantStatus(status);
  return <Pill {...{ icon, color, label }} background={`${color}14`} text={{ color: COLOR.ink800 }} />;
}
