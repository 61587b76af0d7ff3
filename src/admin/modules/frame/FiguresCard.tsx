import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { count } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { useSelectedCityId } from './ModulePage';
import { type Tile, Tiles } from './Tiles';

export type Figure = Omit<Tile, 'value'> & { value: number | undefined };

/** A module's figures in the selected city. */
export function FiguresCard({ title, read }: { title: string; read(cityId: string): Promise<Figure[]> }) {
  const cityId = useSelectedCityId();
  const figures = useReport([title, cityId], cityId ? () => read(cityId) : null);
  if (!cityId) return <EmptyLine>No stats available. Select a city.</EmptyLine>;
  return (
    <Card title={title}>
      <Loaded of={figures}>
        {(all) => <Tiles look="number" tiles={all.map((one) => ({ ...one, value: count(one.value ?? 0) }))} />}
      </Loaded>
    </Card>
  );
}
