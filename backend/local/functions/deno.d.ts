/** What the functions of the app use of the hosted runtime, and so what a thread of `thread.js` offers. */
declare namespace Deno {
  const env: { get(name: string): string | undefined; toObject(): Record<string, string> };
  function serve(handler: (request: Request) => Response | Promise<Response>): void;
}
