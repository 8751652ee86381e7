import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import type { Destination } from '../../domain/routes';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { KorRowWithImage } from './KorRowWithImage';

export type NavigationRowItem = Destination & {
  name: string;
  /** The number of new items, shown beside the name. */
  notificationCount?: number;
  testID?: string;
};

interface Props {
  data?: NavigationRowItem[];
  hasLastRowSeparator?: boolean;
  hideRowSeparator?: boolean;
  /** The list scrolls by itself, for pages without a scroll view. */
  showScroll?: boolean;
}

/** The rows of a brand app that passes none of its own. */
const defaultRows = (): NavigationRowItem[] => [
  { name: t('my_appointments'), route: 'MyAppointments' },
  { name: t('inspriration_advance'), route: 'Inspiration' },
  { name: t('find_a_store'), route: 'FindStorePage' },
];

/** Rows that open other pages. The row that was pressed last is highlighted. */
export function NavigationRowList({
  data = defaultRows(),
  hasLastRowSeparator,
  hideRowSeparator,
  showScroll,
}: Props) {
  const navigation = useNavigation();
  const [last, setLast] = useState<string>();
  const List = showScroll ? ScrollView : View;
  return (
    <List>
      {data.map(({ name, route, params, notificationCount, testID }, index) => (
        <KorRowWithImage
          key={name}
          testID={testID}
          label={name}
          rightSource={arrowRightIcon}
          notificationCount={notificationCount}
          isActive={name === last}
          hideRowSeparator={hideRowSeparator || (index === data.length - 1 && !hasLastRowSeparator)}
          onPress={() => {
            setLast(name);
            navigation.navigate(route, params);
          }}
        />
      ))}
    </List>
  );
}
