import { useState } from 'react';
import { View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import type { Destination } from '../../domain/routes';
import { useNavigation } from '../../navigation';
import { KorRowWithImage } from './KorRowWithImage';

type Row = Destination & { name: string; testID?: string };

/** Rows that open other pages. The row that was pressed last is highlighted. */
export function NavigationRowList({ data }: { data: Row[] }) {
  const navigation = useNavigation();
  const [last, setLast] = useState<string>();
  return (
    <View>
      {data.map(({ name, route, params, testID }, index) => (
        <KorRowWithImage
          key={name}
          testID={testID}
          label={name}
          rightSource={arrowRightIcon}
          isActive={name === last}
          hideRowSeparator={index === data.length - 1}
          onPress={() => {
            setLast(name);
            navigation.navigate(route, params);
          }}
        />
      ))}
    </View>
  );
}
