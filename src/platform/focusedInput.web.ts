// A browser does both by itself.
export const useFocusedInputInView = () => ({});
export const onKeyboardHeight = () => () => {};
