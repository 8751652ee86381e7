import { StyleSheet, View } from 'react-native';
import { RadioMark } from '../../components/RadioMark';
import { fullNameOf, type CustomerAddress } from '../../domain/account/customer';
import { addressLine } from '../../domain/addresses/form';
import { isServed } from '../../domain/checkout/addresses';
import { formatMobNumber } from '../../domain/phoneNumbers';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { getPlaces } from '../../state/addresses';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lineFor } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_13, BodyText_14 } from '../../theme/text';

interface Props {
  address: CustomerAddress;
  /** Whether it is the default delivery address or, on the page for billing addresses, the default billing address. */
  isDefault: boolean;
  choice: 'primary_address' | 'preferred_address';
  onChoose: () => void;
  onEdit: () => void;
  onDelete?: () => void;
}

function Link({ text, onPress, name }: { text: string; onPress: () => void; name: string }) {
  return (
    <Pressable role="button" hitSlop={12} onPress={onPress}>
      <BodyText_13 testID={`brsd_addressItems_${name}_Text`} style={styles.link}>
        {text}
      </BodyText_13>
    </Pressable>
  );
}

/**
 * A saved address. If it is incomplete, choosing it opens it in the form. If it is in another market, choosing it opens
 * the form for a new address in this market.
 */
export function KorAddressItems({ address, isDefault, choice, onChoose, onEdit, onDelete }: Props) {
  const places = useAppSelector(getPlaces);
  const market = useAppSelector(getMarketConfig);
  const isInBook = choice === 'primary_address';
  return (
    <View role="listitem" style={styles.card}>
      <View style={styles.row}>
        <BodyText_14
          isBold={isInBook}
          testID={`brsd_addressItems_UserName${isInBook ? 'AB' : ''}_Text`}
          style={styles.name}
        >
          {fullNameOf(address)}
        </BodyText_14>
        {onDelete && <Link text={t('delete_address')} name="EditDelete" onPress={onDelete} />}
      </View>
      <BodyText_13 style={styles.text}>{addressLine(address, places)}</BodyText_13>
      <BodyText_13 style={styles.text}>
        {formatMobNumber(market?.countryCode ?? '', address.telephone)}
      </BodyText_13>
      <View style={styles.row}>
        <Pressable
          role="radio"
          aria-checked={isDefault}
          onPress={market && isServed(address, market) ? onChoose : onEdit}
          style={styles.choice}
        >
          <RadioMark isSelected={isDefault} style={styles.radio} />
          <BodyText_13 style={styles.text}>{t(choice)}</BodyText_13>
        </Pressable>
        <Link text={t('address_book_edit')} name="address_book_edit" onPress={onEdit} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 6,
    paddingTop: GUTTER,
    paddingHorizontal: GUTTER,
    borderWidth: 1,
    borderColor: theme.price_border,
    backgroundColor: theme.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: GUTTER },
  name: { flex: 1, color: theme.primary },
  text: { color: theme.subheader, lineHeight: lineFor(13, ofHeight(2.5)) },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52 },
  radio: { width: 24, height: 24 },
  link: { color: theme.primary, textDecorationLine: 'underline' },
});
