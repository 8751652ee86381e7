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
