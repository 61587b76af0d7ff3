/** What the phone keeps of the app when that has ended, to start it again with. */
export type Disk = {
  stored: Map<string, string>;
  secret: Map<string, string>;
  files: Map<string, { bytes: Uint8Array; changedAt: number }>;
  /** The permissions that the person was asked for, and whether they gave them. */
  asked: Map<string, boolean>;
  refuses: (permission: string) => boolean;
};

/** A new phone's. Its owner allows everything, unless said otherwise. */
export const newDisk = (refuses: Disk['refuses'] = () => false): Disk => ({
  stored: new Map(),
  secret: new Map(),
  files: new Map(),
  asked: new Map(),
  refuses,
});
