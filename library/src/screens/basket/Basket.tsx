import { ScrollView, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorMainHeader } from '../../components/headers/KorMainHeader';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { Notice } from '../../components/notices/Notice';
import { basketTotal } from '../../domain/basket/totals';
import { t } from '../../i18n';
import { undoRemoval } from '../../services/basketChanges';
import { priceText } from '../../services/money';
import { getUndoable } from '../../state/basketPage';
import { useAppSelector } from '../../state/hooks';
import { BodyText_16B, Wrapper } from '../../theme/text';
import { Line } from './Line';
import { styles } from './styles';
import { useBasket } from './useBasket';

function Undo() {
  const undoable = useAppSelector(getUndoable);
  if (!undoable) return null;
  return (
    <Notice
      isvalid
      message={t(undoable.isMoved ? 'undo_favourite' : 'removed_from_bag')}
      clickText={t('undo')}
      onPressRightText={undoRemoval}
    />
  );
}

function Empty({ goShopping }: { goShopping: () => void }) {
  return (
    <View style={styles.empty}>
      <BodyText_16B style={styles.emptyText}>{t('your_shopping_bag_is_empty')}</BodyText_16B>
      <PrimaryButton isActive text={t('go_shopping')} onPress={goShopping} />
    </View>
  );
}

export default function Basket() {
  const { load, isReloading, lines, totals, mayCheckOut, openLine, goShopping, checkOut } = useBasket();
  const refreshControl = useRefreshControl({ ...load, isLoading: isReloading });
  return (
    <Wrapper>
      <KorMainHeader label={t('basket')} />
      <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.page}>
        <Loaded {...load} empty={<Empty goShopping={goShopping} />}>
          {() => lines.map((line) => <Line key={line.item_id} line={line} onPress={() => openLine(line)} />)}
        </Loaded>
      </ScrollView>
      {load.content && load.content.length > 0 && (
        <View style={styles.panel}>
          <Undo />
          <View style={styles.total}>
            <BodyText_16B>{t('total')}</BodyText_16B>
            <BodyText_16B testID="brsd_basket_total">{totals && priceText(basketTotal(totals))}</BodyText_16B>
          </View>
          <PrimaryButton
            text={t('continue_to_checkout')}
            isActive={mayCheckOut}
            disable={!mayCheckOut}
            onPress={mayCheckOut ? checkOut : undefined}
            style={styles.checkOut}
          />
        </View>
      )}
    </Wrapper>
  );
}
