import { useEffect } from 'react';
import { loadAllTexts } from '../design/text';
import { afterStart } from '../lib/start';
import { Greetings } from './Greetings';
import { onDemand } from './onDemand';
import type { TabRoutes } from './routes';

type Props = { initialTab?: keyof TabRoutes };

// Downloaded with the splash, as it follows at once, but run only while that shows.
const MainScreen = onDemand<Props>(async () => (require('./MainScreen') as typeof import('./MainScreen')).MainScreen, {
  needsAllTexts: false,
});

/** The main screen, and what it has to say to people when it opens. */
export function MainScreenWithGuide(props: Props) {
  useEffect(() => afterStart(loadNextTexts), []);
  return (
    <>
      <MainScreen {...props} />
      <Greetings />
    </>
  );
}
MainScreenWithGuide.preload = MainScreen.preload;

/** So that the next tap doesn't wait for them. */
function loadNextTexts() {
  const whenIdle = globalThis.requestIdleCallback ?? setTimeout; // Safari has only the second
  whenIdle(() => loadAllTexts().catch(() => {}));
}
