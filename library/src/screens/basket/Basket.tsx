import { View } from 'react-native';
import { KorBagVideo } from './KorBagVideo';
import { KorKeyboardShift } from './KorKeyboardShift';
import { KorMainHeader } from '../../components/headers/KorMainHeader';
import { KorBagSkeleton } from '../../components/products/KorBagSkeleton';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { t } from '../../i18n';
import { inertWhen } from '../../platform/accessibility';
import { FormScrollView } from '../../platform/FormScrollView';
import { Wrapper } from '../../theme/text';
import { Bag } from './Bag';
import { Empty } from './Empty';
import { Panel } from './Panel';
import { styles } from './styles';
import { useBasket } from './useBasket';
import { useDiscountCode } from './useDiscountCode';
import { useBasketVideo } from './useBasketVideo';
import { useBasketScroll } from './useBasketScroll';

export default function Basket() {
  const { load, isReloading, showsSkeleton, isMerging, lines, goShopping, mayCheckOut } = useBasket();
  const { scroller, areSumsOpen, codeField, showCode, isTyping, setTyping } = useBasketScroll();
  const code = useDiscountCode(showCode);
  const { film, ...filmEvents } = useBasketVideo();
  const refreshControl = useRefreshControl({ ...load, isLoading: isReloading });
  const hasPanel = !!load.content?.length && !isTyping && !showsSkeleton;
  return (
    <Wrapper>
      <KorMainHeader label={t('basket')} />
      {film ? (
        <KorBagVideo url={film} {...filmEvents} />
      ) : (
        <KorKeyboardShift keyboardVisible={setTyping}>
          <FormScrollView
            {...scroller}
            showsVerticalScrollIndicator={false}
            refreshControl={refreshControl}
            contentContainerStyle={styles.page}
          >
            <Loaded {...load} skeleton={<KorBagSkeleton />} empty={<Empty goShopping={goShopping} />}>
              {() =>
                showsSkeleton ? (
                  <KorBagSkeleton />
                ) : (
                  <View {...inertWhen(isMerging)} style={isMerging && styles.merging}>
                    <Bag lines={lines} code={code} codeField={codeField} />
                  </View>
                )
              }
            </Loaded>
          </FormScrollView>
          {hasPanel && (
            <Panel
              areSumsOpen={areSumsOpen || lines.length < 2}
              isBusy={code.isBusy}
              load={load}
              mayCheckOut={mayCheckOut}
            />
          )}
        </KorKeyboardShift>
      )}
    </Wrapper>
  );
}
