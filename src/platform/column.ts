/** How far the app's left edge lies from the window's. A phone's app fills its screen. */
export const columnLeft = () => 0;

/** While its screen is in front, the app fills a browser's whole window, as the console does. */
export function useWholeWindow() {}
