/** Another app's server reports to the platform's, as the real ones do. */
export async function tellPlatform(address: string, news: object): Promise<void> {
  const reply = await fetch(address, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(news),
  });
  // The platform refuses in its envelope, with a status that says success.
  const { httpCode, msg }: { httpCode: number; msg?: string } = await reply.json();
  // The user may read it, as whoever enters a video room that has been closed.
  if (httpCode !== 200) throw new Error(msg || `The platform did not accept the report: ${httpCode}`);
}
