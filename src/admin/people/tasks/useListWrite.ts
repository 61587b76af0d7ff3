import { useWrite } from '../../kit/useWrite';

export type ListWrite = ReturnType<typeof useListWrite>;

/** One latch for all the writes of a list, so that they wait for each other. The list is read again after each. */
export const useListWrite = (reload: () => unknown) =>
  useWrite(async (write: () => Promise<unknown>) => {
    await write();
    await reload();
  });
