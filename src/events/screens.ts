export { EventsScreen } from './browse/EventsScreen';
export { EventDetailScreen } from './detail/EventDetailScreen';
export { PostEventScreen } from './posting/PostEventScreen';
