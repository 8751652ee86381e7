import { SOCIAL_MEDIA } from '../api/content';
import { request } from '../api/request';
import { socialAddresses, socialLinks, type SocialLink, type SocialNetwork } from '../domain/socialNetworks';
import { IS_IOS } from '../platform/device';
import { openLink } from '../platform/links';

export const fetchSocialLinks = () => request(SOCIAL_MEDIA(), socialLinks);

/** Opens the shop's page in the network's app, or in the browser when the phone hasn't got the app. */
export async function openSocialNetwork(links: SocialLink[], network: SocialNetwork) {
  for (const address of socialAddresses(links, network, IS_IOS)) {
    if (await openLink(address)) return;
  }
}
