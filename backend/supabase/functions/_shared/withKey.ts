// Used by the workers too, so it reads no environment.

/** The headers with which a key of the project opens it. One that begins with `sb_` is no token: as a bearer it fails. */
export const withKey = (key: string): Record<string, string> =>
  key.startsWith('sb_') ? { apikey: key } : { apikey: key, authorization: `Bearer ${key}` };
