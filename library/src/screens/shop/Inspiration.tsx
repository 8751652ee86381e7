import { BlockPage } from '../../components/blocks/BlockPage';
import { ShopBlock } from '../../components/blocks/ShopBlock';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Wrapper } from '../../theme/text';
import { useInspiration } from './useInspiration';

/** A page of the magazine, or of a brand. */
export default function Inspiration() {
  const { title, ...inspiration } = useInspiration();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={title} />
      <BlockPage {...inspiration} isIA Other={ShopBlock} />
    </Wrapper>
  );
}
