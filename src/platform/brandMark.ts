/** The app's pin, for an `Image`. */
export const brandMark = require('../../assets/icon.png');
