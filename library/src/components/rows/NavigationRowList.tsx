import { useState } from 'react';
import { View } from 'react-native';
import { resourceArrowRightBlueLight } from '../../images';
import { useNavigation, type RouteParams } from '../../navigation';
import { KorRowWithImage } from './KorRowWithImage';

interface Row {
  name: string;
  /** The route that it leads to. */
  route: string;
  params?: RouteParams;
  testID?: string;
}

/** Ways to other pages, one below the other. The one taken last stands out. */
export function NavigationRowList({ data }: { data: Row[] }) {
  const navigation = useNavigation();
  const [last, setLast] = useState<string>();
  return (
    <View>
      {data.map(({ name, route, params, testID }, index) => (
        <KorRowWithImage
          key={route}
          testID={testID}
          label={name}
          rightSource={resourceArrowRightBlueLight}
          isActive={route === last}
          hideRowSeparator={index === data.length - 1}
          onPress={() => {
            setLast(route);
            navigation.navigate(route, params);
          }}
        />
      ))}
    </View>
  );
}
