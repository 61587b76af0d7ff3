/** The session of the seed's resident. */
export async function signIn(url: string, publicKey: string): Promise<Record<string, string>> {
  const answer = await fetch(`${url}/auth/v1/token?grant_type=password`, {
    method: 'POST',
    headers: { apikey: publicKey, 'content-type': 'application/json' },
    body: JSON.stringify({ email: 'resident@nuvato.test', password: 'nuvato-demo' }),
  });
  return answer.json();
}
