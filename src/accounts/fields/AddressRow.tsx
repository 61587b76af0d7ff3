/*
 * Shows an address under its caption in a card. `done` decides the colours and puts a tick in
 * place of `icon`, while `change` independently turns the card into something to press.
 */
import { StyleSheet } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';

type Props = {
  caption: string;
  address: string;
  icon?: Glyph;
  /** The address is confirmed, or the code is on its way. */
  done?: boolean;
  /** A press leads back to choose another address. */
  change?: { label: string; onPress(): void };
};

/** Whose account it is about. */
export function AddressRow({ caption, address, icon = 'mail-outline', done, change }: Props) {
  // Without `change` the border, label, press handler and trailing icon all drop out together.
  // With it the card is one element to a screen reader, so the label has to say caption, address
  // and action in one go.
  return (
    <Card
      row
      gap={12}
      padY={10}
      radius={RADIUS.sm}
      background={done ? COLOR.successTint : COLOR.brandTint}
      border={change && COLOR.brandBorder}
      accessible
      label={change && `${caption}: ${address}. ${change.label}`}
      onPress={change?.onPress}
      style={styles.card}
    >
      <Icon name={done ? 'checkmark-circle' : icon} size={22} tone={done ? 'success' : 'brandDark'} />
      <Stack grow>
        <Text size="label" weight={700} tone="body" style={styles.capitals}>
          {caption}
        </Text>
        <Text size="title" weight={700}>
          {address}
        </Text>
      </Stack>
      {change && <Icon name="swap-horizontal" tone="muted" />}
    </Card>
  );
}

/**
 * Capitals are a matter of style only: the label above gets the caption as it was written.
 */
const styles = StyleSheet.create({ card: { marginTop: 16 }, capitals: { textTransform: 'uppercase' } });
