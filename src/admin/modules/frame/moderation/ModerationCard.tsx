import { type ReactNode, useState } from 'react';
import { EmptyLine } from '../../../kit/AdminText';
import { Card } from '../../../kit/Card';
import { ChoiceChips } from '../../../kit/Chip';
import { Loaded } from '../../../kit/Loaded';
import { useCases } from '../../../kit/useCases';
import { useSentCase } from '../../../shell/sentCase';
import { useModuleCity } from '../ModulePage';
import { ReloadQueues } from './Queue';

export type QueueTab = { label: string; count: string; content: ReactNode };

type Props<Queues> = {
  title: string;
  /** Reads all queues at once. `caseId` is the case that the admin was sent to, if any. */
  read(cityId: string, caseId?: string | null): Promise<Queues>;
  tabs(queues: Queues): readonly QueueTab[];
};

/** What waits for a decision in the selected city, a tab for each queue. */
export function ModerationCard<Queues>({ title, read, tabs }: Props<Queues>) {
  const city = useModuleCity();
  const cityId = city?.id ?? null;
  const sent = useSentCase();
  const caseId = sent?.id;
  const queues = useCases([title, cityId, caseId], cityId ? () => read(cityId, caseId) : null);
  const [choice, choose] = useState<number | null>(null);

  function draw(all: readonly QueueTab[]) {
    const chosen =
      choice ??
      Math.max(
        0,
        all.findIndex(({ label }) => sent?.tool && label.endsWith(sent.tool)),
      );
    const options = all.map(({ label, count }, value) => ({ value, label: `${label} (${count})` }));
    return (
      <ReloadQueues.Provider value={queues.reload}>
        <ChoiceChips bleed value={chosen} options={options} onChange={choose} />
        {all[chosen]?.content}
      </ReloadQueues.Provider>
    );
  }

  return (
    <Card title={title} sub={city ? `${city.name}, ${city.why}` : undefined}>
      {cityId ? (
        <Loaded of={queues}>{(all) => draw(tabs(all))}</Loaded>
      ) : (
        <EmptyLine>Select a city to see what waits there.</EmptyLine>
      )}
    </Card>
  );
}
