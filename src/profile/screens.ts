export { AccessibilitySettingsScreen } from './AccessibilitySettingsScreen';
export { KeepAccountSheet } from './deletion/KeepAccountSheet';
export { EditProfileScreen } from './edit/EditProfileScreen';
export { ListingsScreen } from './listings/ListingsScreen';
export { ProfileScreen } from './own/ProfileScreen';
export { PublicProfileScreen } from './people/PublicProfileScreen';
export { PrivacySettingsScreen } from './privacy/PrivacySettingsScreen';
export { SavedRentalsScreen } from './saved/SavedRentalsScreen';
