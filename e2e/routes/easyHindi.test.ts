import { walkRoutes } from './walk';

walkRoutes({ lang: 'hi', uiMode: 'easy', fontScale: 1.5 });
