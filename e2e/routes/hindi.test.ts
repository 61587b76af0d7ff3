import { walkRoutes } from './walk';

walkRoutes({ lang: 'hi' });
