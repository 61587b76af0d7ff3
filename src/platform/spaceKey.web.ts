const PRESSED = '[role=checkbox], [role=radio], [role=switch], [role=tab]';

// The toolkit lets the space bar press buttons only, and on these it would scroll the page.
addEventListener('keydown', (event) => {
  if (event.key !== ' ' || !(event.target instanceof HTMLElement) || !event.target.matches(PRESSED)) return;
  event.preventDefault();
  event.target.click();
});
