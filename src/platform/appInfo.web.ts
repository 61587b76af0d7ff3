// The bundler puts the app's configuration in this place.
export const appVersion: string = JSON.parse(process.env.APP_MANIFEST ?? '{}').version ?? '';

/** A browser offers no such id. */
export const installationId = (): string | null => null;
