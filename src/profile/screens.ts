export { AccessibilitySettingsScreen } from './AccessibilitySettingsScreen';
export { ProfileScreen } from './ProfileScreen';
