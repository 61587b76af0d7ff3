export { RentalsScreen } from './browse/RentalsScreen';
export { RentalChatScreen } from './chat/RentalChatScreen';
export { RentalDetailScreen } from './detail/RentalDetailScreen';
export { RentalManagementScreen } from './manage/RentalManagementScreen';
export { AddRentalScreen } from './posting/AddRentalScreen';
