import { preloadHome } from '@/home/routes';
import { onDemand } from '@/shared/navigation/onDemand';
import type { TabRoutes } from '@/shared/navigation/routes';
import { Greetings } from './Greetings';

type Props = { initialTab?: keyof TabRoutes };

// Downloaded with the splash, as it follows at once, but run only while that shows.
const MainScreen = onDemand<Props>(async () => (require('./MainScreen') as typeof import('./MainScreen')).MainScreen);

/** The main screen, and what it asks and tells people when it opens. */
export function MainScreenWithGuide(props: Props) {
  return (
    <>
      <MainScreen {...props} />
      <Greetings />
    </>
  );
}
MainScreenWithGuide.preload = () => MainScreen.preload().then(preloadHome);
