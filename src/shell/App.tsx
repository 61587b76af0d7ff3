import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterStart } from '@/lib/afterStart';
import { perfAppReady } from '@/lib/perf';
import { NotificationOverlay } from '@/notifications/NotificationOverlay';
import { followNavigation } from '@/platform/back';
import { onLink } from '@/platform/links';
import { AccessibilityProvider } from '@/state/AccessibilityProvider';
import { AuthProvider } from '@/state/AuthProvider';
import { CityProvider } from '@/state/CityProvider';
import { LanguageProvider } from '@/state/LanguageProvider';
import { NotificationProvider } from '@/state/NotificationProvider';
import { AppNavigator } from './AppNavigator';
import { AuthSheet } from './AuthSheet';
import { ErrorBoundary } from './ErrorBoundary';
import { sendQueuedHandoverCodes } from './handoverCodes';
import { keepPlaces } from './keptForms';
import { handleIncomingUrl } from './links';
import { NavigationGuard } from './NavigationGuard';
import { applyParkedReset, navigationRef, pathShown } from './navigationRef';
import { initializeNotifications } from './phoneNotifications';
import { ReadByOpening } from './ReadByOpening';
import { followSession } from './session';
import { IsBlocked, UpdateGate } from './UpdateGate';

export function App() {
  const [ready, setReady] = useState(false);
  const [blocked, setBlocked] = useState(false);
  useEffect(() => onLink(handleIncomingUrl), []);
  useEffect(followSession, []);
  useEffect(keepPlaces, []);
  useEffect(sendQueuedHandoverCodes, []);
  useEffect(() => initializeNotifications({ navRef: navigationRef }), []);
  // The main screen, which lies below the splash for a while, is no place to go back to.
  useEffect(() => afterStart(() => followNavigation(navigationRef, pathShown)), []);
  const onReady = () => {
    setReady(true);
    perfAppReady();
    applyParkedReset();
  };
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ErrorBoundary>
        <LanguageProvider>
          <AccessibilityProvider>
            <NotificationProvider>
              <CityProvider>
                <NavigationContainer ref={navigationRef} onReady={onReady} documentTitle={{ enabled: false }}>
                  <AuthProvider>
                    <StatusBar style="dark" />
                    <IsBlocked value={blocked}>
                      <AppNavigator />
                    </IsBlocked>
                    {ready && <NavigationGuard navRef={navigationRef} />}
                    {ready && <ReadByOpening navRef={navigationRef} />}
                    {ready && !blocked && <AuthSheet navRef={navigationRef} />}
                    <NotificationOverlay navRef={navigationRef} renderBell={false} />
                    <UpdateGate onBlock={setBlocked} />
                  </AuthProvider>
                </NavigationContainer>
              </CityProvider>
            </NotificationProvider>
          </AccessibilityProvider>
        </LanguageProvider>
      </ErrorBoundary>
    </SafeAreaProvider>
  );
}
