import type { ComponentProps, ReactNode } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText } from '../../../kit/AdminText';
import { Button, type ButtonProps } from '../../../kit/Button';
import { confirm, tell } from '../../../kit/dialogs';
import { LoadedList } from '../../../kit/Loaded';
import { OwnMatter, useIsOwn } from '../../../kit/ownMatters';
import { withCount } from '../../../kit/useQueue';
import { usePageWrite } from '../ModulePage';

type QueueProps<Row> = Pick<ComponentProps<typeof LoadedList<Row>>, 'of' | 'empty' | 'children'> & {
  title: string;
  /** What is counted, if it isn't the title's. */
  unit?: string;
};

export function Queue<Row>({ title, unit, ...list }: QueueProps<Row>) {
  return (
    <Stack gap={S.md}>
      <AdminText look="bodyStrong">{withCount(title, list.of, unit)}</AdminText>
      <LoadedList {...list} />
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

/** One thing that waits, above the buttons that decide it. */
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
  const decide = usePageWrite(async () => tell(...(await decision.run())), { title: decision.failed ?? 'Error' });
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
