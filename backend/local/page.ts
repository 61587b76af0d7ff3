/** Text that may stand in a page as it is. */
export type Html = { html: string };

const escaped = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const insert = (value: string | number | Html | Html[]): string =>
  Array.isArray(value) ? value.map(insert).join('') : typeof value === 'object' ? value.html : escaped(String(value));

/** Everything inserted is escaped, unless it is such HTML itself. */
export const html = (parts: TemplateStringsArray, ...values: (string | number | Html | Html[])[]): Html => ({
  html: String.raw({ raw: parts }, ...values.map(insert)),
});

/** A whole page for people at the local backend: readable on a small phone, and without any script. */
export const page = (title: string, body: Html, head: Html = html``) => ({
  headers: {
    'content-type': 'text/html; charset=utf-8',
    'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data: https:; frame-src 'self'",
    'cache-control': 'no-store',
    'referrer-policy': 'no-referrer',
  },
  body: html`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0 auto; max-width: 640px; padding: 16px; font: 16px/1.5 system-ui, sans-serif; color: #1f2430; background: #fff }
  h1 { font-size: 22px; line-height: 1.3; margin: 12px 0 }
  a { color: #0b57d0 }
  small, .faint { color: #5a6172; font-size: 14px }
  .note { background: #fff4d6; border: 1px solid #e5c15a; border-radius: 10px; padding: 10px 12px; font-size: 14px }
  .row { display: block; width: 100%; min-height: 56px; padding: 10px 12px; text-align: left; font: inherit; color: inherit; text-decoration: none; background: none; border: 0; border-bottom: 1px solid #e3e6ee; overflow-wrap: anywhere; cursor: pointer }
  .row:hover, .row:focus-visible { background: #f2f5fb }
  input { display: block; width: 100%; min-height: 48px; margin: 4px 0 12px; padding: 0 12px; font: inherit; border: 1px solid #8a91a3; border-radius: 10px }
  .button { min-height: 48px; padding: 0 20px; font: inherit; font-weight: 600; color: #fff; background: #0b57d0; border: 0; border-radius: 24px; cursor: pointer }
  .plain { color: #0b57d0; background: none }
</style>
${head}
<body>${body}</body>
</html>`.html,
});
