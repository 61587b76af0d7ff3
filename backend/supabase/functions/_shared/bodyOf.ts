/** The fields of a request's JSON; none where it is no JSON object, so that the function's own checks refuse it. */
export async function bodyOf(request: Request): Promise<Record<string, unknown>> {
  const body = await request.json().catch(() => null);
  return typeof body === 'object' && body !== null ? body : {};
}
