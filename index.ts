import './src/platform/spaceKey';
import { whenFontsReady } from './src/platform/fonts';
import { followMouse } from './src/platform/mouse';
import { registerApp } from './src/platform/registerApp';
import { App } from './src/shell/App';

followMouse();
whenFontsReady(() => registerApp(App));
