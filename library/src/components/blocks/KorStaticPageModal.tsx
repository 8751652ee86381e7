import { followPageLink } from '../../services/pageLinks';
import { Sheet } from '../Sheet';
import { StaticPage, useStaticPage } from './StaticPage';

interface Props {
  /** The key of the page. */
  URI: string;
  onClose: () => void;
}

const follow = (href: string) => followPageLink(href);

/** An information page in a sheet. The screen below it stays open. */
export function KorStaticPageModal({ URI, onClose }: Props) {
  const content = useStaticPage(URI);
  return (
    <Sheet title={content.heading} isTall onClose={onClose}>
      <StaticPage {...content} onLink={follow} />
    </Sheet>
  );
}
