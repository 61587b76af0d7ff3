import type { Place } from './leadTo';

const CONTROLS = 'input, textarea, button, [tabindex="0"]';

/** A browser finds the question's first control by itself, also where that is no text field. */
export function leadTo(_scrollView: unknown, { view }: Place) {
  const question = view as unknown as HTMLElement;
  const isTall = question.clientHeight > window.innerHeight / 2;
  question.querySelector<HTMLElement>(CONTROLS)?.focus({ preventScroll: true });
  question.scrollIntoView({ behavior: 'smooth', block: isTall ? 'start' : 'center' });
}
