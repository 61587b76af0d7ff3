import { configGetNum } from '@/lib/configKv';
import { useItem } from '@/lib/loading/useItem';
import { onDemand } from '@/shared/navigation/onDemand';
import { OrvScreen } from './feed/OrvScreen';
import { loadRestOfHome } from './restOfHome';

const HomeScreen = onDemand(async () => (await loadRestOfHome()).HomeScreen);

/** The city's feed, or a grid of the modules where the operators have chosen that. */
export function HomeTab() {
  const layout = useItem('home_layout_grid', () => configGetNum('home_layout_grid', 0));
  return layout.item === 1 ? <HomeScreen /> : <OrvScreen />;
}
