export const newVersionsComeFrom = 'reload';

/** A page is as new as its last load. */
export async function getNewVersion(_addresses: string[]) {
  window.location.reload();
}
