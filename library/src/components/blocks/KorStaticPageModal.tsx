import { followPageLink } from '../../services/pageLinks';
import { Sheet } from '../Sheet';
import { StaticPage, useStaticPage } from './StaticPage';

interface Props {
  /** The key of the page. */
  URI: string;
  onClose: () => void;
}

const follow = (href: string) => followPageLink(href);

/** An information page above the current screen, which stays as it is. */
export function KorStaticPageModal({ URI, onClose }: Props) {
  const content = useStaticPage(URI);
  return (
    <Sheet title={content.heading} isTall onClose={onClose}>
      <StaticPage {...content} onLink={follow} />
    </Sheet>
  );
}
