/**
 * Does nothing; the browser's counterpart lets a mouse drag rows.
 */
export function followMouse() {}
