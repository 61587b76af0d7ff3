import { Text } from '../basics/Text';

/** Stands above a group of a form's questions. */
export function FormHeading({ text }: { text: string }) {
  return (
    <Text heading size="h3" weight={900}>
      {text}
    </Text>
  );
}
