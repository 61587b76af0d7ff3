export { MarketplaceScreen } from './browse/MarketplaceScreen';
export { MarketplaceChatScreen } from './chat/MarketplaceChatScreen';
export { MarketplaceDetailScreen } from './detail/MarketplaceDetailScreen';
export { MarketplaceManagementScreen } from './manage/MarketplaceManagementScreen';
export { AddListingScreen } from './posting/AddListingScreen';
