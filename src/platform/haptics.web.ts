/** Browsers can only shake the whole phone, which is too much for a press. */
export function tick() {}
