import { TabBarLayoutContext } from '@react-navigation/bottom-tabs';
import { useContext } from 'react';

/** Whether the Post button stands below the screen. Where it doesn't, a list has a button of its own for adding. */
export const useHasTabBar = () => (useContext(TabBarLayoutContext)?.height ?? 0) > 0;
