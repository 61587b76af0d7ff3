import Constants from 'expo-constants';

// Where `npm start` serves the app to a phone, the backend listens on the same computer. A release knows no such host.
const { hostUri, extra } = Constants.expoConfig ?? {};
const backend = `http://${hostUri?.replace(/:\d+$/, '')}:${extra?.backendPort}`;

export const givenSettings: Partial<Record<string, string>> =
  hostUri && extra?.backendPort
    ? {
        BACKEND_URL: backend,
        BACKEND_PUBLIC_KEY: extra.backendPublicKey,
        R2_WORKER_URL: `${backend}/files`,
        PINCODE_URL: `${backend}/postal`,
        VOICE_PROXY_URL: `${backend}/voice`,
      }
    : {};
