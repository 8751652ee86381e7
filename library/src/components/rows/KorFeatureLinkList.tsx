import type { Destination } from '../../domain/routes';
import { useNavigation } from '../../navigation';
import { defaultFeatures, KorFeatureList } from './KorFeatureList';

type Link = Destination & { name: string; img?: number };

interface Props {
  data?: Link[];
  /** The icon at the end of each row. */
  leftSource?: number;
}

/** A menu of large rows that open other pages. */
export function KorFeatureLinkList({ data = defaultFeatures(), leftSource }: Props) {
  const navigation = useNavigation();
  return (
    <KorFeatureList
      isFromHome
      data={data}
      customIcon={leftSource}
      onPressItem={({ route, params }) => navigation.navigate(route, params)}
    />
  );
}
