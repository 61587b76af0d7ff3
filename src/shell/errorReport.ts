/** What a person can copy and send us. Anything can be thrown, not only errors. */
export function errorReport(error: unknown, components: string | null | undefined, platform: string): string {
  const { name, message, stack } = (error ?? {}) as Partial<Error>;
  return [
    `${name || 'Error'}: ${message || String(error ?? 'unknown')}`,
    stack && `STACK\n${stack}`,
    components && `\nCOMPONENT\n${components}`,
    `\nPlatform: ${platform}`,
  ]
    .filter(Boolean)
    .join('\n');
}
