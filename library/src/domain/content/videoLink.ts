import { readHtml } from './html';

/** The address of the film in an editor's HTML: that of a video, else that of a frame with a player. */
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

/** What the player knows the film of a link by; empty when the link names none. Other players have no place in the app. */
export function videoIdOf(link: string) {
  if (!/youtube|youtu\.be/.test(link)) return undefined;
  const id = EMBEDDED_ID.exec(link)?.[1];
  return id?.length === 11 ? id : '';
}
