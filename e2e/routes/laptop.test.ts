import { walkRoutes } from './walk';

walkRoutes({ lang: 'en', isLaptop: true });
