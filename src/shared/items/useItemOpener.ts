import { CommonActions, NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { itemRoute } from '@/lib/items/itemLinks';

/** For an item, what opens its screen. Null where it has none, and outside a navigator. */
export function useItemOpener() {
  const navigation = useContext(NavigationContext);
  return (item: { module: string; id: string } | null) => {
    const route = item && itemRoute(item.module, item.id);
    return route && navigation ? () => navigation.dispatch(CommonActions.navigate(route.name, route.params)) : null;
  };
}
