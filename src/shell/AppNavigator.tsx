import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RootRoutes } from './routes';
import { screens } from './screens';

const Stack = createNativeStackNavigator<RootRoutes>();

/** The stack that nearly every screen is opened on, by name. Screens draw their own headers. */
export function AppNavigator() {
  return (
    <Stack.Navigator initialRouteName="Splash" screenOptions={{ headerShown: false }}>
      {Object.entries(screens).map(([name, { screen, initialParams }]) => (
        <Stack.Screen key={name} name={name as keyof RootRoutes} component={screen} initialParams={initialParams} />
      ))}
    </Stack.Navigator>
  );
}
