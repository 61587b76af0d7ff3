import type { ItemModule } from '@/constants/modules';
import type { FeeSide } from '@/lib/api/admin/moduleFees';
import type { confirm } from '../../../kit/dialogs';

export type FeeEdit = {
  categoryId: string;
  side: FeeSide;
  title: string;
  sub: string;
  note: string;
  current: number;
  quickAmounts?: readonly number[];
  /** Answers with what the alert "Updated" says. */
  save(amount: number): Promise<string>;
};

/** A value of a category. A press opens the fee dialog, or writes at once and answers with what "Updated" says. */
export type CategoryPill = { label: string } & (
  | { fee: FeeEdit }
  | { confirm?: Parameters<typeof confirm>[0]; run(): Promise<string> }
);

export type AddField<Name extends string> = { name: Name; label: string; initial: string; isNumber?: boolean };

/** All that a module tells the card of categories about itself. Its calls throw where they fail. */
export type Categories<Row, Field extends string> = {
  module: ItemModule;
  title: string;
  intro: string;
  read(): Promise<Row[]>;
  /** What the add form asks besides the id and the label. A number is checked to be whole. */
  fields: readonly AddField<Field>[];
  /** The texts are trimmed, an empty one is its field's initial text, and the id is in lower case. */
  add(values: Record<Field | 'id' | 'label', string>): Promise<unknown>;
  setActive(row: Row, isActive: boolean): Promise<unknown>;
  meta(row: Row): string;
  pills(row: Row): readonly CategoryPill[];
};
