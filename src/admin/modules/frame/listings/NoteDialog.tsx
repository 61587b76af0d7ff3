/*
 * Edits one text in a dialog and closes it only after the write has succeeded.
 */
import { FormField } from '../../../kit/FormField';
import { useForm } from '../../../kit/useForm';
import { FormDialog } from '../FormDialog';
import { usePageWrite } from '../ModulePage';

type Props = {
  title: string;
  placeholder: string;
  initial: string;
  save(text: string): Promise<unknown>;
  onClose(): void;
};

/** A note that could not be saved keeps its dialog and its text. */
export function NoteDialog({ title, placeholder, initial, save, onClose }: Props) {
  const { form, isChanged, field } = useForm({ text: initial });
  // The text is trimmed here and not while typing, so a field of nothing but spaces reaches `save`
  // as an empty string. The button stays disabled until the form differs from `initial`.
  const write = usePageWrite(() => save(form.text.trim()), { title: 'Action failed' });
  return (
    <FormDialog
      title={title}
      submitLabel={write.isRunning ? 'Saving…' : 'Save note'}
      disabled={write.busy || !isChanged}
      onSubmit={async () => (await write.run()) && onClose()}
      onClose={onClose}
    >
      <FormField kind="area" maxLength={1000} placeholder={placeholder} {...field('text')} />
    </FormDialog>
  );
}
