/** One line of the report. */
export type Figure = { what: string; found: string; aim: string; met: boolean };

/** What every measurement can use: the backend as a process of its own, and its database. */
export type Backend = { url: string; publicKey: string; pid: number; database: string };

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1] as number;

export const count = (value: number, unit = '') => `${Math.round(value).toLocaleString('en')}${unit}`;
