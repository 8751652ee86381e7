import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { Loaded } from '../../components/Loaded';
import { KorLoader } from '../../components/notices/KorLoader';
import { useLoad } from '../../components/useLoad';
import type { CustomerAddress } from '../../domain/account/customer';
import { defaultFirst } from '../../domain/addresses/book';
import { t } from '../../i18n';
import { Pulse } from '../../platform/Pulse';
import { fetchUserInfo } from '../../services/customer';
import { getCustomer } from '../../state/account';
import { useAppSelector } from '../../state/hooks';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { KorAddressItems } from './KorAddressItems';
import { usePlaces } from './usePlaces';

const skeleton = (
  <Pulse style={{ gap: GUTTER }}>
    {[0, 1, 2].map((card) => (
      <View key={card} aria-busy style={{ height: ofHeight(20), backgroundColor: theme.white }} />
    ))}
  </Pulse>
);

interface Props {
  /** Says what has just been done. */
  notice?: ReactNode;
  mark: 'default_shipping' | 'default_billing';
  choice: 'primary_address' | 'preferred_address';
  /** A change is on its way. */
  isBusy: boolean;
  onAdd: () => void;
  onChoose: (address: CustomerAddress) => void;
  onEdit: (address: CustomerAddress) => void;
  /** The default address can't be deleted. */
  onDelete?: (address: CustomerAddress) => void;
}

/** The shopper's addresses, the default one first. */
export function SavedAddresses({ notice, mark, choice, isBusy, onAdd, onChoose, onEdit, onDelete }: Props) {
  const load = useLoad(fetchUserInfo);
  const { addresses } = useAppSelector(getCustomer);
  usePlaces();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {notice}
      <PrimaryButton text={t('addNewAddress')} testID="ADD ADDRESS BUTTON" onPress={onAdd} />
      <Loaded
        {...load}
        content={addresses}
        skeleton={skeleton}
        empty={<BodyText_14 style={styles.nothing}>{t('noSavedAddress')}</BodyText_14>}
      >
        {(all) => (
          <View testID="brsd_flatlist" role="list" style={styles.list}>
            {defaultFirst(all, mark).map((address) => (
              <KorAddressItems
                key={address.id}
                address={address}
                isDefault={!!address[mark]}
                choice={choice}
                onChoose={() => onChoose(address)}
                onEdit={() => onEdit(address)}
                onDelete={onDelete && !address[mark] ? () => onDelete(address) : undefined}
              />
            ))}
          </View>
        )}
      </Loaded>
      <KorLoader loading={isBusy} isTransparent />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: GUTTER, padding: GUTTER },
  nothing: { marginTop: ofHeight(10), textAlign: 'center', color: theme.subheader },
  list: { gap: GUTTER },
});
