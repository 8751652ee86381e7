import { useState } from 'react';
import { View } from 'react-native';
import { Loaded, type Load } from '../../components/Loaded';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { KorSearchBox } from '../../components/search/KorSearchBox';
import { brandsWith, type BrandSection, type BrandTerm } from '../../domain/shop/brands';
import { t } from '../../i18n';
import { hideKeyboard } from '../../platform/keyboard';
import { views } from '../../views';
import { KorListItemFlatList } from './KorListItemFlatList';

interface Props {
  page: Load<{ sections: BrandSection[]; popular: BrandTerm[] }>;
  onPress: (brand: BrandTerm) => void;
  onPressPopular: (brand: BrandTerm) => void;
  close: () => void;
}

/** Finds brands by a part of their name, and shows the popular ones until something is typed. */
export function BrandSearch({ page, onPress, onPressPopular, close }: Props) {
  const [text, setText] = useState('');
  const List = views.KorListItemFlatList ?? KorListItemFlatList;
  return (
    <View style={{ flex: 1 }}>
      <KorSearchBox text={text} onChange={setText} onCancel={close} onSubmit={hideKeyboard} />
      <Loaded {...page}>
        {({ sections, popular }) => {
          const found = text
            ? { title: '', data: brandsWith(sections, text) }
            : { title: t('popular_brands'), data: popular };
          return text && !found.data.length ? (
            <KorGenericError ErrorType="nosearchItems" searchText={text} />
          ) : (
            <List key={text} data={[found]} isPopular={!text} onPress={text ? onPress : onPressPopular} />
          );
        }}
      </Loaded>
    </View>
  );
}
