import { ModeratorCenterScreen } from '@/moderation/public/ModeratorCenterScreen';

export const scrollsItself = true;

/** The centre as a screen of its own, with its tab bar. Sign in as a moderator to see the desk. */
export default function ModeratorCentre() {
  return <ModeratorCenterScreen />;
}
