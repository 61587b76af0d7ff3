// A browser keeps its page while the camera is open, and has no store that is safe enough for a form.
type Aside = typeof import('./formsAside');

export const tellPlace: Aside['tellPlace'] = () => {};
export const holdValue: Aside['holdValue'] = () => () => {};
export const valueBefore: Aside['valueBefore'] = () => undefined;
export const photoBefore: Aside['photoBefore'] = () => undefined;
export const putAside: Aside['putAside'] = async () => {};
export const dropAside: Aside['dropAside'] = async () => {};
export const bringBack: Aside['bringBack'] = async () => undefined;
