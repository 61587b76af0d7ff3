export { DiscoverScreen } from './browse/DiscoverScreen';
export { SubmitCorrectionScreen } from './correction/SubmitCorrectionScreen';
export { DiscoverDetailScreen } from './detail/DiscoverDetailScreen';
export { OwnerDashboardScreen } from './owner/OwnerDashboardScreen';
export { PostDiscoverScreen } from './posting/PostDiscoverScreen';
