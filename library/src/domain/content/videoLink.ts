import { readHtml } from './html';

/** The URL of a video element or an embedded player in HTML. */
export function videoLinkIn(html: string) {
  const element = html.includes('<video') ? 'video' : 'iframe';
  let link: string | undefined;
  readHtml(html, {
    onElement(name, { src }) {
      if (name === element) link ??= src;
    },
  });
  return link;
}

const EMBEDDED_ID = /.*(?:youtu\.be\/|vi?\/|u\/\w\/|embed\/|[?&]vi?=)([^#&?]*)/;

/** The video id in a YouTube link, or an empty string; undefined for other players, which the app doesn't support. */
export function videoIdOf(link: string) {
  if (!/youtube|youtu\.be/.test(link)) return undefined;
  const id = EMBEDDED_ID.exec(link)?.[1];
  return id?.length === 11 ? id : '';
}
