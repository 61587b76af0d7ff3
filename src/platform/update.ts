import { Linking } from 'react-native';

export const newVersionsComeFrom: 'store' | 'reload' = 'store';

/** Opens the first address that some app answers to, if any. */
export async function getNewVersion(addresses: string[]) {
  for (const address of addresses) {
    const opened = await Linking.openURL(address).then(
      () => true,
      () => false,
    );
    if (opened) return;
  }
}

/** In a browser, code that is loaded later may be gone from the host. A phone has it all. */
export const isOutdated = async (): Promise<boolean> => false;
