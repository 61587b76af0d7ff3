/** What the page's settings.js says. */
export const givenSettings = (globalThis as { nuvatoSettings?: Partial<Record<string, string>> }).nuvatoSettings ?? {};
