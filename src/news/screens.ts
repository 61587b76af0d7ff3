export { CityNewsScreen } from './browse/CityNewsScreen';
export { NewsDetailScreen } from './detail/NewsDetailScreen';
export { CreateNewsScreen } from './posting/CreateNewsScreen';
