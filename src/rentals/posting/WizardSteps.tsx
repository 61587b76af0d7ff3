import { StyleSheet } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { type TextKey, useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';

const STEPS: [TextKey, Glyph][] = [
  ['type', 'albums-outline'],
  ['photos', 'camera-outline'],
  ['details', 'document-text-outline'],
  ['x2_add_rental_steps_pricing', 'cash-outline'],
  ['x2_add_rental_steps_review', 'checkmark-circle-outline'],
];

type Props = { step: number; maxReachable: number; onStepTap: (step: number) => void };

/** Where the owner is. A step that has been shown once opens with a press. */
export function WizardSteps({ step, maxReachable, onStepTap }: Props) {
  const t = useText();
  return (
    <Row align="flex-start" padX="sm" padY="sm">
      {STEPS.map(([label, icon], place) => {
        const n = place + 1;
        const isReached = n <= step;
        return (
          <Tap
            key={label}
            grow
            align="center"
            gap="xs"
            selected={n === step}
            disabled={n > maxReachable}
            onPress={() => onStepTap(n)}
            style={{ minWidth: 0 }}
          >
            {n < STEPS.length && <Stack background={isReached ? COLOR.brand : COLOR.lineStrong} style={styles.line} />}
            <IconTile
              name={n < step ? 'checkmark' : icon}
              size={CIRCLE}
              iconSize={16}
              color={isReached ? COLOR.onDark : n > maxReachable ? COLOR.faint : COLOR.body}
              background={isReached ? COLOR.brandDeep : COLOR.fill}
            />
            <Text
              size="label"
              weight={n === step ? 900 : 600}
              tone={n === step ? 'brandDeep' : isReached ? 'body' : 'muted'}
              numberOfLines={1}
            >
              {t(label)}
            </Text>
          </Tap>
        );
      })}
    </Row>
  );
}

const CIRCLE = 30;

const styles = StyleSheet.create({
  line: { position: 'absolute', top: CIRCLE / 2 - 1, left: '50%', width: '100%', height: 2 },
});
