/** No page can open a browser's settings. */
export const openAppSettings = async (): Promise<boolean> => false;
