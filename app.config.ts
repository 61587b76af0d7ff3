import type { ExpoConfig } from 'expo/config';

export default (): ExpoConfig => ({
  name: 'Nuvato',
  slug: 'nuvato',
  version: '1.0.0',
  orientation: 'portrait',
  scheme: 'nuvato',
  icon: './assets/icon.png',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  android: {
    package: process.env.STORE_PACKAGE ?? 'example.nuvato.app',
    adaptiveIcon: { foregroundImage: './assets/icon.png', backgroundColor: '#FFF9EC' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
});
