import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CategoryNode } from '../../domain/shop/categories';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { handleDeeplinkScreen } from '../../services/links';
import { KorRowWithImage } from '../rows/KorRowWithImage';
import { DepartmentHeading } from './DepartmentHeading';

const LONGEST = 27;

/** The categories of a department. The row that was pressed last is highlighted. */
export function DeeplinkRowList({ data }: { data: CategoryNode[] }) {
  const navigation = useNavigation();
  const [last, setLast] = useState<string>();
  return (
    <View style={styles.list}>
      <DepartmentHeading text={t('shop_by_category')} />
      <View>
        {data.map(({ id, name, deeplink }) => (
          <KorRowWithImage
            key={id}
            label={name.length > LONGEST ? `${name.slice(0, LONGEST)}...` : name}
            isActive={id === last}
            onPress={() => {
              setLast(id);
              void handleDeeplinkScreen(deeplink, navigation, { isDepartmentLink: true });
            }}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 16, marginTop: 12 } });
