/** The package's index would bring 20 KB along that a page can do without. */
export const registerApp: typeof import('expo').registerRootComponent =
  require('expo/src/launch/registerRootComponent').default;
