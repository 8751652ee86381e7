import { View } from 'react-native';
import { KorButtonMoveToBag } from './KorButtonMoveToBag';
import { t } from '../../i18n';
import { BodyText_16B } from '../../theme/text';
import { Recommendations } from './Recommendations';
import { styles } from './styles';

/** An empty basket. */
export const Empty = ({ goShopping }: { goShopping: () => void }) => (
  <>
    <View style={styles.empty}>
      <BodyText_16B style={styles.emptyText}>{t('your_shopping_bag_is_empty')}</BodyText_16B>
      <KorButtonMoveToBag buttonTitle={t('go_shopping')} onPressMoveToBag={goShopping} />
    </View>
    <Recommendations />
  </>
);
