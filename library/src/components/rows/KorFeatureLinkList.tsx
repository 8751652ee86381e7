import calendarIcon from '../../../assets/images/calander/calender.png';
import pinIcon from '../../../assets/images/find-a-stores/ic-mirel-stores.png';
import inspirationIcon from '../../../assets/images/inspiration/ic-inspiration.png';
import type { Destination } from '../../domain/routes';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { KorFeatureList } from './KorFeatureList';

type Link = Destination & { name: string; img?: number };

interface Props {
  data?: Link[];
  /** The icon at the end of each row. */
  leftSource?: number;
}

/** The features that a brand app begins with. */
const defaultLinks = (): Link[] => [
  { name: t('shop_by_department'), img: inspirationIcon, route: 'Shop' },
  { name: t('book_an_appointment'), img: calendarIcon, route: 'BookAnAppoinment' },
  { name: t('inspriration_advance'), img: inspirationIcon, route: 'Inspiration' },
  { name: t('find_a_store'), img: pinIcon, route: 'FindStorePage' },
];

/** A menu of large rows that open other pages. */
export function KorFeatureLinkList({ data = defaultLinks(), leftSource }: Props) {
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
