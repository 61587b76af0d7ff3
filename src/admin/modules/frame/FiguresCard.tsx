import { useCity } from '@/state/CityProvider';
import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { count } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { type Tile, Tiles } from './Tiles';

export type Figure = Omit<Tile, 'value'> & { value: number | undefined };

/**
 * A module's figures in the city that the app has selected. It names the city, as the console's own scope may be
 * another.
 */
export function FiguresCard({ title, read }: { title: string; read(cityId: string): Promise<Figure[]> }) {
  const city = useCity().selectedCity;
  const figures = useReport([title, city?.id], city && (() => read(city.id)));
  if (!city) return <EmptyLine>No stats available. Select a city.</EmptyLine>;
  return (
    <Card title={title} sub={`${city.name}, as chosen on Home`}>
      <Loaded of={figures}>
        {(all) => <Tiles look="number" tiles={all.map((one) => ({ ...one, value: count(one.value ?? 0) }))} />}
      </Loaded>
    </Card>
  );
}
