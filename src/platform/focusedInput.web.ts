// A browser does both by itself.
export const scrollToFocusedInput = () => {};
export const onKeyboardHeight = () => () => {};
