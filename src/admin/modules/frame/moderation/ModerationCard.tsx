import { type ReactNode, useState } from 'react';
import { EmptyLine } from '../../../kit/AdminText';
import { Card } from '../../../kit/Card';
import { ChoiceChips } from '../../../kit/Chip';
import { Loaded } from '../../../kit/Loaded';
import { useReport } from '../../../kit/useReport';
import { useSelectedCityId } from '../ModulePage';
import { ReloadQueues } from './Queue';

export type QueueTab = { label: string; count: number; content: ReactNode };

type Props<Queues> = {
  title: string;
  /** Reads all queues at once. */
  read(cityId: string): Promise<Queues>;
  tabs(queues: Queues): readonly QueueTab[];
};

/** What waits for a decision in the selected city, a tab for each queue. */
export function ModerationCard<Queues>({ title, read, tabs }: Props<Queues>) {
  const cityId = useSelectedCityId();
  const queues = useReport([title, cityId], cityId ? () => read(cityId) : null);
  const [chosen, choose] = useState(0);

  function draw(all: readonly QueueTab[]) {
    const options = all.map(({ label, count }, value) => ({ value, label: `${label} (${count})` }));
    return (
      <ReloadQueues.Provider value={queues.reload}>
        <ChoiceChips bleed value={chosen} options={options} onChange={choose} />
        {all[chosen]?.content}
      </ReloadQueues.Provider>
    );
  }

  return (
    <Card title={title}>
      {cityId ? (
        <Loaded of={queues}>{(all) => draw(tabs(all))}</Loaded>
      ) : (
        <EmptyLine>Select a city to see what waits there.</EmptyLine>
      )}
    </Card>
  );
}
