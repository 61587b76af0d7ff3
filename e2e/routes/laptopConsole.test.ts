import { walkRoutes } from './walk';

walkRoutes({ lang: 'en', isConsole: true, isLaptop: true });
