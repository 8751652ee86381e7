import type { Browser } from '@playwright/test';

type Fetch = (request: Request) => Response | Promise<Response>;

/**
 * Returns a `fetch` that converts the sandbox's pictures from SVG to WebP. The real shop has photographs, which a browser
 * decodes outside the page's main thread. An SVG is parsed, laid out and painted on the main thread.
 */
export async function withPhotographs(browser: Browser, fetch: Fetch): Promise<Fetch> {
  const page = await browser.newPage();
  const converted = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

  async function convert(url: string) {
    // Without the browser's headers the response is not compressed.
    const svg = await (await fetch(new Request(url))).text();
    const webp = await page.evaluate(async (source) => {
      const image = new Image();
      image.src = `data:image/svg+xml,${encodeURIComponent(source)}`;
      await image.decode();
      const canvas = document.createElement('canvas');
      [canvas.width, canvas.height] = [image.width, image.height];
      canvas.getContext('2d')!.drawImage(image, 0, 0);
      return canvas.toDataURL('image/webp', 0.85).split(',')[1];
    }, svg);
    return Uint8Array.from(Buffer.from(webp, 'base64'));
  }

  return async (request) => {
    const response = await fetch(request);
    if (response.headers.get('content-type') !== 'image/svg+xml') return response;
    if (!converted.has(request.url)) converted.set(request.url, convert(request.url));
    return new Response(await converted.get(request.url), {
      headers: { 'content-type': 'image/webp', 'cache-control': response.headers.get('cache-control') ?? '' },
    });
  };
}
