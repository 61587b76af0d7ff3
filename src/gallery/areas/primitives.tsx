/*
 * Shows the basic building blocks in their main variants: text, buttons, cards, rows, pills, a
 * field, chips and the load states. Four small pieces of state make the samples respond. A press
 * counter is shared by the buttons and the wallet row, while the save toggle, the name and the
 * load status each serve one sample.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { COLOR, MODULE } from '@/design/theme/theme';
import { Sample } from '../Sample';

/**
 * Typed by LoadState's own props, so a status that it no longer knows fails to compile here. One
 * that it gains has to be added by hand. Each value doubles as the label of its chip.
 */
const STATUSES: LoadStateProps['status'][] = ['loading', 'failed', 'missing', 'empty', 'ready'];

/** What every screen is written from. */
export default function Primitives() {
  // Shown in the sample's name, so that a press can be seen to arrive. The busy and the disabled
  // button have the same handler, which makes it visible whether they let a press through.
  const [presses, setPresses] = useState(0);
  // Drives both the selected prop and the choice between filled and outlined bookmark, so the two
  // can't disagree.
  const [isSaved, setSaved] = useState(false);
  // The error is worked out from this on each render: 'Asha 2' contains a digit and brings up the
  // message, while an empty name gets no error from here although the field is required.
  const [name, setName] = useState('');
  // Set by the chips to any of the statuses, and by a retry to 'ready', which is how the sample
  // plays out a retry that succeeds.
  const [status, setStatus] = useState<LoadStateProps['status']>('empty');
  const onPress = () => setPresses(presses + 1);
  return (
    <>
      <Sample name="Text">
        <Text heading size="h2" weight={900}>
          आपके शहर की जगहें
        </Text>
        <Text size={13} lineHeight={20} tone="muted">
          किराया <Text weight={900}>₹8,500</Text> महीना
        </Text>
        <Text lines={1}>अंतरराष्ट्रीय सांस्कृतिक कार्यक्रम की पूरी जानकारी यहाँ पढ़ें और अपने दोस्तों को भी बताएँ</Text>
      </Sample>
      <Sample name={`Button, Tap · ${presses}`}>
        <Button size="large" label="आगे बढ़ें" iconRight="arrow-forward" onPress={onPress} />
        <Row wrap gap="sm">
          <Button look="outlined" icon="call" label="कॉल करें" color={COLOR.successDark} onPress={onPress} />
          <Button look="tinted" label="दिशा" a11y="नक्शे में खोलें" color={MODULE.discover.dark} onPress={onPress} />
          <Button look="text" label="बाद में" onPress={onPress} />
          <Button busy label="भेजें" onPress={onPress} />
          <Button disabled label="मिटाएँ" color={COLOR.danger} onPress={onPress} />
          <Tap center label="सेव करें" selected={isSaved} onPress={() => setSaved(!isSaved)}>
            <Icon name={isSaved ? 'bookmark' : 'bookmark-outline'} tone="brandDeep" />
          </Tap>
        </Row>
      </Sample>
      <Sample name="Card, ListRow, Pill">
        <Card>
          <Row wrap gap="sm">
            <Pill tone="success" icon="checkmark-circle" label="लाइव" />
            <Pill tone="warn" label="समीक्षा में" />
            <Pill label="3 फ़ोटो" />
          </Row>
          <Stack>
            <ListRow divider icon="wallet" title="वॉलेट" subtitle="120 NC" onPress={onPress} />
            <ListRow icon="location" color={MODULE.discover.dark} title="सिविल लाइंस" />
          </Stack>
        </Card>
      </Sample>
      <Sample name="Field">
        <Field
          required
          label="नाम"
          hint="जैसा पहचान पत्र पर है"
          error={/\d/.test(name) ? 'नाम में अंक नहीं होते' : undefined}
          value={name}
          onChangeText={setName}
        />
      </Sample>
      <Sample name="ChipChoice, LoadState: a retry succeeds">
        <ChipChoice
          label="स्थिति"
          options={STATUSES.map((value) => ({ value, label: value }))}
          value={status}
          onChange={setStatus}
        />
        <LoadState status={status} onRetry={() => setStatus('ready')}>
          <Text>12 जगहें मिलीं</Text>
        </LoadState>
      </Sample>
    </>
  );
}
