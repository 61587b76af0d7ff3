import type { ReactNode } from 'react';
import { Button } from '../../kit/Button';
import { Sheet } from '../../kit/Sheet';

type Props = {
  title: string;
  save: { run(): unknown; busy: boolean };
  isChanged: boolean;
  onClose(): void;
  children: ReactNode;
};

/** The frame of the quiz's editors. It is open for as long as it is mounted, so every opening starts afresh. */
export const FormSheet = ({ title, save, isChanged, onClose, children }: Props) => (
  <Sheet
    visible
    title={title}
    busy={save.busy}
    onClose={onClose}
    footer={
      <>
        <Button flex={1} kind="outline" label="Cancel" disabled={save.busy} onPress={onClose} />
        <Button
          flex={1}
          kind="primary"
          label="Save"
          busy={save.busy}
          disabled={!isChanged}
          onPress={() => save.run()}
        />
      </>
    }
  >
    {children}
  </Sheet>
);
