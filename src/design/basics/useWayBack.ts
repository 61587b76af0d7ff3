import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Leads to the page that this one was opened from. Missing on a tab's or the app's first page, and outside the navigation. */
export function useWayBack(): (() => void) | undefined {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const stack = navigation?.getState();
  const isOpenedFromAnother = stack?.type === 'stack' && stack.routes.findIndex(({ key }) => key === route?.key) > 0;
  return isOpenedFromAnother ? navigation?.goBack : undefined;
}
