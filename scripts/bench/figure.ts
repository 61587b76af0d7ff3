/** One line of the report. */
export type Figure = { what: string; found: string; aim: string; met: boolean };

/** What every measurement can use: the backend as a process of its own, its database, and the web app that talks to it. */
export type Backend = { url: string; publicKey: string; pid: number; database: string; site: string };

/** How many times a browser is slowed to be like a cheap phone's. */
export const SLOWER = 6;

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1] as number;

export const count = (value: number, unit = '') => `${Math.round(value).toLocaleString('en')}${unit}`;

export const seconds = (ms: number, digits = 1) => `${(ms / 1000).toFixed(digits)} s`;
