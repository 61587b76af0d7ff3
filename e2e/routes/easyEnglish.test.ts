import { walkRoutes } from './walk';

walkRoutes({ lang: 'en', uiMode: 'easy', fontScale: 1.5 });
