import { whenFontsReady } from './src/platform/fonts';
import { App } from './src/shell/App';

// From the file that Expo's own entry takes it from: the package's index brings much along that a start can do without.
const register: typeof import('expo').registerRootComponent = require('expo/src/launch/registerRootComponent').default;

whenFontsReady(() => register(App));
