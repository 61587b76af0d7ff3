/*
 * Checks which typed contact details become links and which give undefined. Each row holds the
 * function, the typed text and the expected link.
 */
import { expect, test } from 'vitest';
import { mailLink, profileLink, webLink } from './contactLinks';

// `tel:100.200` has a dot like a host name, but its colon rules it out. The question mark keeps a
// mail address from adding recipients. A profile that is no plain name is judged as a web address.
test.each([
  [webLink, 'https://example.in/menu?day=1', 'https://example.in/menu?day=1'],
  [webLink, ' www.example.in ', 'https://www.example.in'],
  [webLink, 'javascript:alert(1)', undefined],
  [webLink, 'intent://scan.example/#Intent;end', undefined],
  [webLink, 'tel:100.200', undefined],
  [webLink, 'ask at the counter', undefined],
  [webLink, null, undefined],
  [mailLink, 'hello@example.in', 'mailto:hello@example.in'],
  [mailLink, 'hello@example.in?bcc=all@example.in', undefined],
  [(typed: unknown) => profileLink('instagram', typed), '@cafe.211', 'https://www.instagram.com/cafe.211'],
  [(typed: unknown) => profileLink('twitter', typed), 'https://x.com/cafe', 'https://x.com/cafe'],
  [(typed: unknown) => profileLink('twitter', typed), 'javascript:alert(1)', undefined],
])('what a poster typed opens only what it seems to be (%#)', (link, typed, opened) => {
  expect(link(typed)).toBe(opened);
});
