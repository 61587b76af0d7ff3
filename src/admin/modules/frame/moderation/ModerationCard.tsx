/*
 * Shows one queue at a time under a row of tabs, and asks for a city while none is selected.
 */
import { type ReactNode, useState } from 'react';
import { EmptyLine } from '../../../kit/AdminText';
import { Card } from '../../../kit/Card';
import { ChoiceChips } from '../../../kit/Chip';
import { type Counted, withCount } from '../../../kit/useQueue';
import { useSentCase } from '../../../shell/sentCase';
import { useModuleCity } from '../ModulePage';

type Props = { title: string; tabs: readonly { label: string; of: Counted; content: ReactNode }[] };

/** What waits for a decision in the selected city, a tab for each queue. */
export function ModerationCard({ title, tabs }: Props) {
  const city = useModuleCity();
  const tool = useSentCase()?.tool;
  // Null until a tab is pressed. Until then the tab follows the case the admin was sent to;
  // afterwards the press wins, even for tab 0, as `??` passes over null only.
  const [choice, choose] = useState<number | null>(null);
  // `findIndex` gives -1 where no label ends with the tool's name, and `Math.max` turns that into
  // the first tab.
  const chosen = choice ?? Math.max(0, tool ? tabs.findIndex(({ label }) => label.endsWith(tool)) : 0);
  const options = tabs.map(({ label, of }, value) => ({ value, label: withCount(label, of) }));
  return (
    <Card title={title} sub={city ? `${city.name}, ${city.why}` : undefined}>
      {city ? (
        <>
          <ChoiceChips bleed value={chosen} options={options} onChange={choose} />
          {tabs[chosen]?.content}
        </>
      ) : (
        <EmptyLine>Select a city to see what waits there.</EmptyLine>
      )}
    </Card>
  );
}
