import { Children, createContext, type ReactNode, useContext } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { Button, type ButtonProps } from '../../../kit/Button';
import { confirm, tell } from '../../../kit/dialogs';
import { OwnMatter, useIsOwn } from '../../../kit/ownMatters';
import { usePageWrite } from '../ModulePage';

export const ReloadQueues = createContext<() => Promise<unknown>>(async () => {});

/** So many are read of each queue. */
export const QUEUE_PAGE = 30;

/** How many wait; "30+" where there can be more than were read. Reports are read one by one, and shown by what they are about. */
export const countOf = (shown: readonly unknown[], read = shown) =>
  read.length < QUEUE_PAGE ? `${shown.length}` : `${shown.length}+`;

export function Queue({ heading, empty, children }: { heading: string; empty: string; children: ReactNode }) {
  return (
    <Stack gap={S.md}>
      <AdminText look="bodyStrong">{heading}</AdminText>
      {Children.count(children) > 0 ? children : <EmptyLine>{empty}</EmptyLine>}
    </Stack>
  );
}

export type Decision = Pick<ButtonProps, 'label' | 'kind'> & {
  confirm?: Parameters<typeof confirm>[0];
  /** Throws where it fails, and else answers with the alert that tells of it. */
  run(): Promise<readonly [title: string, message?: string]>;
  /** The title of the alert for a failure. */
  failed?: string;
};

type ItemProps = {
  decisions: readonly Decision[];
  /** Who can't decide it: its poster, and whoever has reported or corrected it. */
  concerns: readonly (string | null)[];
  children: ReactNode;
};

/** One thing that waits, above the buttons that decide it. The queues are read again after a decision. */
export function QueueItem({ decisions, concerns, children }: ItemProps) {
  const isOwn = useIsOwn(...concerns);
  return (
    <Stack gap={S.md} pad={S.md} radius={R.md} border={C.border}>
      {children}
      <Row wrap gap={S.sm}>
        {isOwn ? (
          <OwnMatter />
        ) : (
          decisions.map((decision) => <DecisionButton key={decision.label} decision={decision} />)
        )}
      </Row>
    </Stack>
  );
}

function DecisionButton({ decision }: { decision: Decision }) {
  const reload = useContext(ReloadQueues);
  const decide = usePageWrite(
    async () => {
      tell(...(await decision.run()));
      await reload();
    },
    { title: decision.failed ?? 'Error' },
  );
  return (
    <Button
      size="sm"
      label={decision.label}
      kind={decision.kind ?? 'outline'}
      disabled={decide.busy}
      onPress={async () => (!decision.confirm || (await confirm(decision.confirm))) && decide.run()}
      style={{ flexGrow: 1 }}
    />
  );
}
