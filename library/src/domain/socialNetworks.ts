import { list, needed, record, text, type Read } from './read';

/** The shop's pages on social networks. */
export const socialLinks = list(record({ name: needed(text), social_id: text, url: needed(text) }));
export type SocialLink = NonNullable<Read<typeof socialLinks>>[number];

export type SocialNetwork = 'facebook' | 'instagram';

/** The addresses of the shop's page: in the network's own app, then on its website. */
export function socialAddresses(links: SocialLink[], network: SocialNetwork, isIOS: boolean) {
  const link = links.find(({ name }) => name.toLowerCase() === network);
  if (!link) return [];
  const { social_id, url } = link;
  if (!social_id) return [url];
  return network === 'facebook'
    ? [`fb://${isIOS ? 'profile' : 'page'}/${social_id}`, url]
    : [`instagram://user?username=${social_id}`, url];
}
