import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** The light tick under a finger. A phone that cannot give it still takes the press. */
export function tick() {
  impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
}
