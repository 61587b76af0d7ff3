/** Drawn by the browser from a thousandth of a megabyte: the picture for launchers takes forty times as long to come. */
export const brandMark = require('../../assets/icon.svg');
