import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { a11yLabel } from '../language/labels';
import { Icon } from './Icon';
import { Tap } from './Tap';

/** Leads to the page that this one was opened from. Missing on a tab's or the app's first page, and outside the navigation. */
export function useWayBack(): (() => void) | undefined {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const stack = navigation?.getState();
  const isOpenedFromAnother = stack?.type === 'stack' && stack.routes.findIndex(({ key }) => key === route?.key) > 0;
  return isOpenedFromAnother ? navigation?.goBack : undefined;
}

/** Stands before a page's name. Without `onPress` it is the way back, where there is one. */
export function BackArrow({ onPress }: { onPress?: (() => void) | null }) {
  const wayBack = useWayBack();
  const back = onPress === undefined ? wayBack : onPress;
  return back ? (
    // The arrow itself is what keeps its distance, not the room for a finger.
    <Tap center label={a11yLabel('a11y_back')} onPress={back} style={{ marginVertical: -8, marginHorizontal: -10 }}>
      <Icon name="arrow-back" size={24} tone="ink" />
    </Tap>
  ) : null;
}
