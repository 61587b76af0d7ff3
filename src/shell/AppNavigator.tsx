import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import type { RootRoutes } from './routes';
import { screens } from './screens';

const Stack = createNativeStackNavigator<RootRoutes>();

/**
 * Lets a browser lay out the main screen, which is slipped below the splash, while that still shows. Android does so
 * anyway, and fails to slip a screen below one of this kind.
 */
const SPLASH: NativeStackNavigationOptions =
  Platform.OS === 'web' ? { presentation: 'transparentModal' } : { animation: 'fade' };

/** The stack that nearly every screen is opened on, by name. Screens draw their own headers. */
export function AppNavigator() {
  return (
    <Stack.Navigator initialRouteName="Splash" screenOptions={{ headerShown: false }}>
      {Object.entries(screens).map(([name, { screen, initialParams }]) => (
        <Stack.Screen
          key={name}
          name={name as keyof RootRoutes}
          component={screen}
          initialParams={initialParams}
          options={name === 'Splash' ? SPLASH : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
