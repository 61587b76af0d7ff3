// A browser does both by itself. There the toolkit takes the focus from a field at every scrolling, whoever scrolls.
export const useFocusedInputInView = () => ({ keyboardDismissMode: 'none' as const });
export const onKeyboardHeight = () => () => {};
