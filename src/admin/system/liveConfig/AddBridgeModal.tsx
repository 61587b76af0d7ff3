/*
 * Collects one new bridge rule in a sheet and sends it to the admin API, and derives the list of
 * source modules that the bridges tab also uses for its chips. Typed texts live in one state
 * object, while the module and the event have states of their own. The insert checks the two
 * required texts, writes, and only then clears the texts, closes the sheet and asks the parent to
 * reload. A refused or failed insert therefore leaves the sheet open with its texts intact.
 */
import { useState } from 'react';
import type { ItemModule } from '@/constants/modules';
import { addBridgeRule } from '@/lib/api/admin/liveConfig';
import type { BridgeSource } from '@/lib/api/jobs/bridges';
import { Button } from '../../kit/Button';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { asNumber } from '../../kit/formats';
import { Sheet } from '../../kit/Sheet';
import { useWrite } from '../../kit/useWrite';

/** What the rules call the modules whose items show fitting workers. */
const SOURCES: Record<ItemModule, BridgeSource | null> = {
  market: 'marketplace',
  discover: 'discover',
  events: 'events',
  rentals: 'rentals',
  jobs: null,
  news: null,
};
/**
 * Modules mapped to null drop out, so jobs and news can't be picked as a source.
 */
export const SOURCE_MODULES = Object.values(SOURCES).filter((name) => name !== null);
const EVENTS = ['on_publish', 'on_open_detail', 'on_rsvp', 'on_book', 'on_purchase', 'on_create'];
const NO_TEXTS = { kind: '', role: '', english: '', hindi: '', order: '10' };

const asOptions = (keys: string[]) => keys.map((key) => ({ value: key, label: key }));

type Props = { visible: boolean; defaultModule: string; onClose(): void; onSaved(): unknown };

/** What was typed stays for the next opening. The module follows the list's until one is chosen here. */
export function AddBridgeModal({ visible, defaultModule, onClose, onSaved }: Props) {
  // Undefined means nothing was picked here yet. A pick outlives an insert, as only the texts are
  // reset.
  const [chosenModule, setModule] = useState<string>();
  const [event, setEvent] = useState('on_publish');
  const [texts, setTexts] = useState(NO_TEXTS);
  const module = chosenModule ?? defaultModule;
  // Gives a FormField its value and its setter in one spread. The other texts are copied along,
  // since the setter replaces the whole object.
  const field = (name: keyof typeof texts) => ({
    value: texts[name],
    onChange: (text: string) => setTexts({ ...texts, [name]: text }),
  });

  const insert = useWrite(
    async () => {
      // Trimmed before the check, so a kind of blanks counts as missing. Further down, a
      // sort_order that comes to 0 is sent as 10, and an empty copy is sent as null.
      const [source_kind, target_role] = [texts.kind.trim(), texts.role.trim()];
      if (!source_kind || !target_role) return tell('Need fields', 'source_kind and target_role are required.');
      await addBridgeRule({
        source_module: module,
        source_kind,
        target_role,
        when_event: event,
        sort_order: Math.round(asNumber(texts.order)) || 10,
        copy_en: texts.english || null,
        copy_hi: texts.hindi || null,
      });
      // Reached only once the write has resolved, so an error keeps what was typed.
      setTexts(NO_TEXTS);
      onClose();
      onSaved();
    },
    { title: 'Insert failed', failed: 'Could not insert.' },
  );

  return (
    <Sheet
      visible={visible}
      title="Add bridge rule"
      busy={insert.busy}
      onClose={onClose}
      footer={<Button flex={1} kind="primary" label="Insert rule" busy={insert.busy} onPress={insert.run} />}
    >
      <FormField
        kind="pick"
        label="source_module"
        options={asOptions(SOURCE_MODULES)}
        value={module}
        onChange={setModule}
      />
      <FormField label="source_kind" placeholder="e.g. tiffin_services" autoCapitalize="none" {...field('kind')} />
      <FormField
        label="target_role (Jobs taxonomy)"
        placeholder="e.g. Delivery Partner (Food/Grocery)"
        {...field('role')}
      />
      <FormField kind="pick" label="when_event" options={asOptions(EVENTS)} value={event} onChange={setEvent} />
      <FormField label="EN copy" placeholder="Need a rider?" {...field('english')} />
      <FormField label="HI copy" placeholder="राइडर?" {...field('hindi')} />
      <FormField label="sort_order" keyboardType="number-pad" {...field('order')} />
    </Sheet>
  );
}
