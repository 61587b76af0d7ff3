/** A payment's reference, by which support finds it: the beginning of its id. */
export const shortRef = (id: string) => id && `NV-${id.replace(/-/g, '').slice(0, 8).toUpperCase()}`;
