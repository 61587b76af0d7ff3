import { Button, type ButtonProps } from '../../kit/Button';
import { confirm } from '../../kit/dialogs';
import { usePageWrite } from '../frame/ModulePage';

type Props = Omit<ButtonProps, 'onPress'> & {
  /** Asked first. */
  question?: Parameters<typeof confirm>[0];
  write(): unknown;
  /** The title of the alert for a failure, and the sentence for one that has none. */
  failedTitle?: string;
  failed?: string;
};

/** A button that changes something. It waits for the answer, and tells a failure. */
export function WriteButton({
  question,
  write,
  failedTitle = 'Error',
  failed = 'Failed.',
  disabled,
  busy,
  ...button
}: Props) {
  const change = usePageWrite(write, { title: failedTitle, failed });
  return (
    <Button
      size="md"
      {...button}
      busy={busy || change.isRunning}
      disabled={disabled || change.busy}
      onPress={async () => (!question || (await confirm(question))) && change.run()}
    />
  );
}
