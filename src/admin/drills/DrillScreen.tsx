import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C } from '@/design/theme/admin';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { IconButton } from '../kit/Button';
import { HelpButton } from '../kit/help/HelpButton';
import { Page } from '../kit/Page';
import { SectionHeader } from '../kit/SectionHeader';

type Props = {
  title: string;
  subtitle?: string;
  onBack(): void;
  helpKey?: string;
  accent?: string;
  /** Pull to refresh. The spinner turns until the promise settles. */
  onRefresh?(): unknown;
  children: ReactNode;
};

/** The frame of every drill: a header with the way back, which the phone's back button takes too, and a `Page`. */
export function DrillScreen({ onBack, helpKey, onRefresh, children, ...header }: Props) {
  useHardwareBack(onBack);
  return (
    <Stack grow background={C.bg}>
      <SectionHeader
        oneLine
        {...header}
        leftSlot={<IconButton icon="chevron-back" size={36} accessibilityLabel="Back" onPress={onBack} />}
        rightSlot={helpKey ? <HelpButton metricKey={helpKey} size={16} /> : null}
      />
      <Page onRefresh={onRefresh}>{children}</Page>
    </Stack>
  );
}
