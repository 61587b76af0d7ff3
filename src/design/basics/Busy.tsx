import { useEffect } from 'react';
import { ActivityIndicator } from 'react-native';
import { announceWait } from '@/platform/screenReader';
import { useSentPercent } from '@/platform/sending';
import { a11yLabel } from '../language/labels';
import { Text } from './Text';

/** What a button shows while its action runs. With files on their way it says how far they are. */
export function Busy({ color }: { color: string }) {
  const percent = useSentPercent();
  useEffect(() => announceWait(a11yLabel('a11y_wait')), []);
  return (
    <>
      <ActivityIndicator aria-hidden color={color} />
      {percent !== null && <Text weight={700} color={color}>{`${percent}%`}</Text>}
    </>
  );
}
