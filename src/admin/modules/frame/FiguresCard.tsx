import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { count } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useCases } from '../../kit/useCases';
import { useModuleCity } from './ModulePage';
import { type Tile, Tiles } from './Tiles';

export type Figure = Omit<Tile, 'value'> & { value: number | undefined };

/**
 * A module's figures in its page's city. It names the city, as the console's own scope may be another.
 */
export function FiguresCard({ title, read }: { title: string; read(cityId: string): Promise<Figure[]> }) {
  const city = useModuleCity();
  const figures = useCases([title, city?.id], city && (() => read(city.id)));
  if (!city) return <EmptyLine>No stats available. Select a city.</EmptyLine>;
  return (
    <Card title={title} sub={`${city.name}, ${city.why}`}>
      <Loaded of={figures}>
        {(all) => <Tiles look="number" tiles={all.map((one) => ({ ...one, value: count(one.value ?? 0) }))} />}
      </Loaded>
    </Card>
  );
}
