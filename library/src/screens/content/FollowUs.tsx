import { useEffect, useRef, useState } from 'react';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import facebookIcon from '../../../assets/images/follow-us/facebook.png';
import instagramIcon from '../../../assets/images/follow-us/instagram.png';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorRowWithImage } from '../../components/rows/KorRowWithImage';
import type { SocialLink, SocialNetwork } from '../../domain/socialNetworks';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { orElse } from '../../platform/failures';
import { showToast } from '../../platform/toast';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { fetchSocialLinks, openSocialNetwork } from '../../services/socialNetworks';
import { Wrapper } from '../../theme/text';

const NETWORKS: { network: SocialNetwork; icon: number }[] = [
  { network: 'facebook', icon: facebookIcon },
  { network: 'instagram', icon: instagramIcon },
];

/** Opens a social network. The links are loaded with the page. If that has failed, a tap loads them again. */
function useSocialNetworks() {
  const links = useRef<Promise<SocialLink[]>>(undefined);
  const [opened, setOpened] = useState<SocialNetwork>();
  const navigation = useNavigation();
  const taps = useRef(0);

  function load() {
    links.current ??= fetchSocialLinks().catch((failure: unknown) => {
      links.current = undefined;
      throw failure;
    });
    return links.current;
  }
  useEffect(() => void load().catch(orElse(undefined)), []);

  async function open(network: SocialNetwork) {
    setOpened(network);
    const tap = ++taps.current;
    /** The shopper has neither tapped another network since, nor left the page. */
    const isAwaited = () => tap === taps.current && navigation.isFocused();
    try {
      const known = await load();
      if (isAwaited()) await openSocialNetwork(known, network);
    } catch {
      if (isAwaited()) showToast(t('something_went_wrong'));
    }
    setTimeout(() => setOpened((last) => (last === network ? undefined : last)), 300);
  }
  return { opened, open };
}

export default function FollowUs() {
  useScreenReport(ScreenNames.FollowUsPage);
  useEffect(() => callDYPageViewEvent('Follow us', 'OTHER'), []);
  const { opened, open } = useSocialNetworks();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('follow_us')} />
      {NETWORKS.map(({ network, icon }) => (
        <KorRowWithImage
          key={network}
          testID={`brsd_followustext_${network}`}
          source={icon}
          label={t(network)}
          rightSource={arrowRightIcon}
          isActive={network === opened}
          onPress={() => void open(network)}
        />
      ))}
    </Wrapper>
  );
}
