/*
 * Shows one listing in full, with its photos, facts, person and the actions that its module
 * allows. An action either changes the row in place, runs and closes the sheet, or opens the note
 * or penalty dialog. Changes to the row go up through `onChange`, and `searchAgain` refreshes the
 * list behind the sheet. The person is the exception: it is kept in state here, so that a penalty
 * shows at once.
 */
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { PenaltyResult } from '@/lib/api/admin/penalty';
import { orThrow } from '@/lib/api/result';
import { StatusPill } from '../../../kit/adminStatus';
import { Button } from '../../../kit/Button';
import { confirm, tell } from '../../../kit/dialogs';
import { asNumber } from '../../../kit/formats';
import { Sheet } from '../../../kit/Sheet';
import { usePageWrite } from '../ModulePage';
import { PersonCard } from '../PersonCard';
import { PhotoStrip } from '../Photos';
import { Caption, Tiles } from '../Tiles';
import type { ListingAction, Listings } from './listings';
import { NoteDialog } from './NoteDialog';
import { PenaltyDialog } from './PenaltyDialog';

type Props<Listing> = {
  listings: Listings<Listing>;
  row: Listing;
  onChange(changes: Partial<Listing>): void;
  searchAgain(): Promise<unknown>;
  onClose(): void;
};

/**
 * The keys are the two actions that a module names by a plain string, and also the values that say
 * which dialog is open.
 */
const DIALOG_BUTTONS = { note: 'Add note', penalty: 'Penalize' };
const HALF = { flexGrow: 1, width: '46%' } as const;

export function ListingSheet<Listing extends { id: string }>(props: Props<Listing>) {
  const { listings, row, onChange, searchAgain, onClose } = props;
  const { texts, note, BelowPerson } = listings;
  const view = listings.view(row);
  const [dialog, setDialog] = useState<keyof typeof DIALOG_BUTTONS | null>(null);
  // Taken from the view once, when the sheet mounts. The rest of the view is worked out from `row`
  // on each render, but a later change to the row doesn't reach this copy.
  const [person, setPerson] = useState(view.person);

  const act = usePageWrite(
    async (action: ListingAction<Listing>) => {
      // An action with `change` answers with the new values of the row, and the sheet stays open
      // to show them.
      if ('change' in action) return onChange(await action.change());
      // Turns a failed result into a throw, so that the steps below are skipped and the sheet
      // stays open under the "Action failed" message.
      orThrow(await action.run());
      await searchAgain();
      onClose();
      tell('Done', action.done);
    },
    { title: 'Action failed' },
  );

  async function press(action: ListingAction<Listing>) {
    // A question counts as destructive unless the action says otherwise, since its own settings
    // are spread last.
    if (!action.confirm || (await confirm({ isDestructive: true, ...action.confirm }))) await act.run(action);
  }

  function showPenalty({ nc_deducted, reputation_deducted }: PenaltyResult) {
    // Subtracts the penalty from the figures on screen and stops at 0: a wallet of 30 with 50
    // deducted shows 0, not −20.
    setPerson({
      ...person,
      walletNc: Math.max(0, asNumber(person?.walletNc) - nc_deducted),
      reputation: Math.max(0, asNumber(person?.reputation) - reputation_deducted),
    });
    // Not awaited, because the card already shows the new figures and needn't wait for the list.
    void searchAgain();
  }

  // False marks an action that doesn't apply to this row. A string opens its dialog, and an object
  // goes through `press`. Dialog buttons leave `kind` undefined so that they get the default
  // outline below.
  const buttons = listings
    .actions(row)
    .filter((action) => action !== false)
    .map((action) =>
      typeof action === 'string'
        ? { label: DIALOG_BUTTONS[action], kind: undefined, onPress: () => setDialog(action) }
        : { label: action.label, kind: action.kind, onPress: () => press(action) },
    );

  // The extra "FLAGGED" pill is left out when the status already says so. The note dialog needs
  // both the choice and a `note` from the module.
  return (
    <Sheet visible title={view.title} onClose={onClose}>
      <PhotoStrip photos={view.photos} />
      <Row wrap gap={S.sm}>
        <StatusPill {...view.status} />
        {view.isFlagged && view.status.label !== 'FLAGGED' && <StatusPill tone="bad" label="FLAGGED" />}
        <StatusPill label={`ID ${row.id.slice(0, 8)}…`} />
      </Row>
      <Tiles tiles={view.tiles} />
      <Caption>{texts.person.toUpperCase()}</Caption>
      <PersonCard person={person} unknown={texts.unknownPerson} chips={view.personChips} />
      {BelowPerson && <BelowPerson row={row} />}
      <Caption>ACTIONS</Caption>
      <Row wrap gap={S.sm}>
        {buttons.map(({ kind = 'outline', ...button }) => (
          <Button key={button.label} size="md" kind={kind} disabled={act.busy} style={HALF} {...button} />
        ))}
      </Row>
      {act.isRunning && <ActivityIndicator accessibilityLabel="Working" color={C.faint} />}

      {dialog === 'note' && note && (
        <NoteDialog
          title={note.title}
          placeholder={note.placeholder}
          initial={note.of(row) ?? ''}
          save={async (text) => {
            // The row is updated only after the note is stored. If the save throws, neither the
            // row nor the alert below is reached.
            onChange(await note.save(row, text));
            if (note.done) tell('Done', note.done);
          }}
          onClose={() => setDialog(null)}
        />
      )}
      {dialog === 'penalty' && (
        <PenaltyDialog
          who={texts.person.toLowerCase()}
          person={person}
          penalize={(penalty) => listings.penalize(row, penalty)}
          onApplied={showPenalty}
          onClose={() => setDialog(null)}
        />
      )}
    </Sheet>
  );
}
