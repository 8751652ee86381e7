import { View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorMainHeader } from '../../components/headers/KorMainHeader';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { KorLoader } from '../../components/notices/KorLoader';
import { FailureNotice } from '../../components/notices/FailureNotice';
import { Notice } from '../../components/notices/Notice';
import { AddToCartAnimation } from '../../components/products/AddToCartAnimation';
import { KorBagSkeleton } from '../../components/products/KorBagSkeleton';
import { VirtualList } from '../../components/VirtualList';
import { localDigits, t } from '../../i18n';
import { itemCount } from '../../i18n/itemCount';
import { useNavigation } from '../../navigation';
import { openProduct } from '../../services/product';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { BodyText_11, BodyText_16B, Wrapper } from '../../theme/text';
import { KorVariantPicker } from './KorVariantPicker';
import { Row } from './Row';
import { styles } from './styles';
import { useFavourites } from './useFavourites';
import { useMoveToBag } from './useMoveToBag';
import { useRemoval } from './useRemoval';
import { useNotice, useReports } from './useReports';

function Empty({ goShopping }: { goShopping: () => void }) {
  const isGuest = useAppSelector(isGuestUser);
  return (
    <View style={styles.empty}>
      <BodyText_16B style={styles.emptyText}>{t('not_saved')}</BodyText_16B>
      {isGuest && (
        <BodyText_11 style={styles.emptyNote}>
          {t('saved_article').trim()} {t('save_article')}
        </BodyText_11>
      )}
      <PrimaryButton isActive text={t('continue_shopping')} onPress={goShopping} style={styles.emptyButton} />
    </View>
  );
}

/** What the shopper has marked with a heart. */
export default function Favourites() {
  const navigation = useNavigation();
  const { count, load, showRows } = useFavourites();
  const { content: rows = [], isLoading, hasFailed } = load;
  const removal = useRemoval(rows);
  const { flyingCards, picker, ...moves } = useMoveToBag(removal.discard);
  const notice = useNotice(rows, isLoading);
  const { goShopping } = useReports(!isLoading);
  const refreshControl = useRefreshControl(load);
  const isFilled = rows.length > 0;
  return (
    <Wrapper>
      <KorMainHeader
        label={t('my_favourite')}
        subLabel={isFilled ? localDigits(itemCount(count)) : undefined}
      />
      <View style={styles.list}>
        <VirtualList
          data={rows}
          extraData={moves}
          keyExtractor={({ sku }) => sku}
          renderItem={({ item: row }) => (
            <Row
              ref={removal.viewOf(row)}
              row={row}
              chosen={moves.chosenFor(row)}
              isMoving={moves.isMoving(row)}
              onOpen={() => openProduct(row.product, navigation)}
              onOpenPromotion={(url) => navigation.push('ProductListPage', { url })}
              onRemove={() => removal.remove(row)}
              onChoose={(choice) => moves.openPicker(row, choice)}
              onMove={() => moves.moveToBag(row)}
            />
          )}
          refreshControl={refreshControl}
          onViewableItemsChanged={({ viewableItems: shown }) => {
            if (shown.length) showRows(shown[0].index!, shown.at(-1)!.index!);
          }}
          ListHeaderComponent={notice ? <Notice message={notice} /> : null}
          ListEmptyComponent={
            <Loaded {...load} skeleton={<KorBagSkeleton />} empty={<Empty goShopping={goShopping} />} />
          }
          ListFooterComponent={
            isFilled && hasFailed ? (
              <FailureNotice load={load.load} />
            ) : isFilled && isLoading ? (
              <View style={styles.more}>
                <KorLoader loading />
              </View>
            ) : null
          }
        />
      </View>
      {picker && (
        <KorVariantPicker
          variants={picker.row.product.grouped_variants}
          choice={picker.choice}
          onChoose={moves.choose}
          onClose={moves.closePicker}
        />
      )}
      <AddToCartAnimation ref={flyingCards} bag="tabBar" />
    </Wrapper>
  );
}
