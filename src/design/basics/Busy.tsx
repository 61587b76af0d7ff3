import { ActivityIndicator } from 'react-native';
import { useSentPercent } from '@/platform/sending';
import { Text } from './Text';

/** What a button shows while its action runs. With files on their way it says how far they are. */
export function Busy({ color }: { color: string }) {
  const percent = useSentPercent();
  return (
    <>
      <ActivityIndicator aria-hidden color={color} />
      {percent !== null && <Text weight={700} color={color}>{`${percent}%`}</Text>}
    </>
  );
}
