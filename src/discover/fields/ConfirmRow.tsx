/*
 * Sets a cancel and a confirm button side by side, for the sheet of a week as well as for that of
 * a single time. The confirm button's label comes from the caller, as it names what is being
 * saved, and it has a flex of its own, 1.5. Neither button closes anything by itself: that is left
 * to the callbacks.
 */
import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';

type Props = { label: string; onConfirm: () => void; onCancel: () => void };

/** The two buttons that end a sheet of opening hours. */
export function ConfirmRow({ label, onConfirm, onCancel }: Props) {
  const t = useText();
  return (
    <Row gap="md" align="stretch">
      <Button grow look="outlined" color={COLOR.ink} label={t('cancel')} onPress={onCancel} />
      <Button color={MODULE.discover.dark} label={label} onPress={onConfirm} style={{ flex: 1.5 }} />
    </Row>
  );
}
