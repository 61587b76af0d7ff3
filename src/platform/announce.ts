import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say what has changed where the person isn't looking, once it has finished what it is saying. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
