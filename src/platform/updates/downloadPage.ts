/** Loads the page's latest scripts into the browser's cache. They become active after a reload. */
export async function downloadPage(
  onProgress: (receivedBytes: number, totalBytes: number) => void,
): Promise<void> {
  const html = await (await fetchFresh(window.location.href)).text();
  const page = new DOMParser().parseFromString(html, 'text/html');
  const sources = [...page.querySelectorAll('script[src]')].map(
    (script) => new URL(script.getAttribute('src') ?? '', window.location.href).href,
  );

  const responses = await Promise.all(sources.map(fetchFresh));
  const lengths = responses.map(({ headers }) => Number(headers.get('content-length')));
  const expected = lengths.reduce((sum, length) => sum + length, 0);
  let received = 0;
  // Compressed responses are larger than their `content-length`. Reports less than 100% until all
  // are complete.
  const addProgress = (bytes: number) => {
    received += bytes;
    onProgress(received, Math.max(expected, received + 1));
  };
  await Promise.all(responses.map((response) => readChunks(response, addProgress)));
  onProgress(received, received);
}

async function fetchFresh(url: string): Promise<Response> {
  const response = await fetch(url, { cache: 'reload' });
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  return response;
}

async function readChunks({ body }: Response, onChunk: (bytes: number) => void): Promise<void> {
  const reader = body?.getReader();
  for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
    onChunk(part.value.length);
  }
}
