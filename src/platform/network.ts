import NetInfo from '@react-native-community/netinfo';

/**
 * Reports the kind of connection ("wifi", "cellular", "none" …) now and at every change. Returns a function that stops
 * it.
 */
export function onNetworkChange(listener: (type: string) => void): () => void {
  return NetInfo.addEventListener((state) => listener(state.type));
}

/** False only where the phone itself knows that nothing can get through. */
export const isOnline = async (): Promise<boolean> => (await NetInfo.fetch()).isConnected !== false;

let last: boolean | null = null;
NetInfo.addEventListener(({ isConnected }) => {
  last = isConnected;
});
/** The same as last heard, for whoever can't wait. */
export const hasNetwork = (): boolean => last !== false;
