/** The session of one of the seed's people. */
export async function signIn(
  url: string,
  publicKey: string,
  email = 'resident@nuvato.test',
): Promise<Record<string, string>> {
  // Callers read access_token from the answer; the places benchmark also hands refresh_token to
  // the app in its address.
  const answer = await fetch(`${url}/auth/v1/token?grant_type=password`, {
    method: 'POST',
    headers: { apikey: publicKey, 'content-type': 'application/json' },
    body: JSON.stringify({ email, password: 'nuvato-demo' }),
  });
  return answer.json();
}
