import './src/platform/spaceKey';
import { whenFontsReady } from './src/platform/fonts';
import { registerApp } from './src/platform/registerApp';
import { App } from './src/shell/App';

whenFontsReady(() => registerApp(App));
