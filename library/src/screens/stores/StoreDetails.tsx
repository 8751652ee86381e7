import { View } from 'react-native';
import callIcon from '../../../assets/images/call/call.png';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { Icon } from '../../components/Icon';
import { hoursText } from '../../components/stores/hoursText';
import { useStoreAddress } from '../../components/stores/useStoreAddress';
import { leftToRight } from '../../domain/leftToRight';
import { phoneNumbersOf, type CollectionStore } from '../../domain/stores/collection';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { callNumber } from '../../services/callNumber';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12, BodyText_13 } from '../../theme/text';

const KorCallButton = ({ number }: { number: string }) => (
  <Pressable role="link" onPress={() => void callNumber(number)} style={styles.call}>
    <Icon source={callIcon} testID="brsd_korcallbutton_image" style={styles.icon} />
    <BodyText_13 testID="brsd_korcallbutton_numbertext" style={styles.number}>
      {leftToRight(number)}
    </BodyText_13>
  </Pressable>
);

/** The opening hours of each day. */
const KorFlatlistWithTwoColumns = ({ data }: { data: CollectionStore['store_hours'] }) => (
  <View role="list" style={styles.days}>
    {data.map(({ label, value }, index) => (
      <View key={index} role="listitem" style={styles.day}>
        <BodyText_12 testID={`brsd_storedetail_operating_hours_weeklbl_${index}`} style={styles.text}>
          {label}
        </BodyText_12>
        <BodyText_12 testID={`brsd_storedetail_operating_hours_weekval_${index}`} style={styles.text}>
          {hoursText(value)}
        </BodyText_12>
      </View>
    ))}
  </View>
);

/** A store's address, phone numbers and opening hours. */
export function StoreDetails({ store }: { store: CollectionStore }) {
  const address = useStoreAddress(store);
  return (
    <View style={styles.details}>
      {!!address && <BodyText_12 style={styles.text}>{address}</BodyText_12>}
      <View>
        {phoneNumbersOf(store).map((number) => (
          <KorCallButton key={number} number={number} />
        ))}
      </View>
      {store.store_hours.length > 0 && (
        <>
          <KorTitleText label={t('operating_hours')} />
          <KorFlatlistWithTwoColumns data={store.store_hours} />
        </>
      )}
    </View>
  );
}

const styles = styleSet('PDPStoreStyles', {
  details: { gap: ofHeight(1.8) },
  text: { color: theme.gray },
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: ofHeight(6),
    marginHorizontal: -GUTTER,
    paddingHorizontal: GUTTER,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    marginTop: -1,
    borderColor: theme.price_border,
  },
  icon: { width: 20, height: 20 },
  number: { color: theme.primary },
  days: { gap: ofHeight(1) },
  day: { flexDirection: 'row', justifyContent: 'space-between' },
});
