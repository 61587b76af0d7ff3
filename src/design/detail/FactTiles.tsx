/*
 * Lays short facts out as tiles that wrap into two or three columns, and draws nothing for an
 * empty list.
 */
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { COLOR, RADIUS } from '../theme/theme';

type Props = { facts: { key: string; label: string; text: string }[]; columns: 2 | 3 };

/** A listing's few most telling answers, each under its question. A yes is the question itself, as in "Food included". */
export function FactTiles({ facts, columns }: Props) {
  if (facts.length === 0) return null;
  // The basis shares out 90% and not 100%, which leaves room for the gaps: 45% each for two
  // columns, 30% for three. Growing then fills the line, so a tile left alone on the last one
  // becomes as wide as the row.
  return (
    <Row wrap gap="sm" align="stretch">
      {facts.map(({ key, label, text }) => (
        <Stack
          key={key}
          accessible
          gap={2}
          pad="md"
          radius={RADIUS.sm}
          background={COLOR.surface}
          border={COLOR.lineStrong}
          style={{ flexGrow: 1, flexBasis: `${90 / columns}%` }}
        >
          {text !== label && (
            <Text size="micro" weight={700} tone="muted" lines={1} style={{ textTransform: 'uppercase' }}>
              {label}
            </Text>
          )}
          <Text weight={800} lines={2}>
            {text}
          </Text>
        </Stack>
      ))}
    </Row>
  );
}
