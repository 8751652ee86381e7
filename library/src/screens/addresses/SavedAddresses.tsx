import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { FormPage } from '../../components/forms/FormPage';
import { Loaded } from '../../components/Loaded';
import { useLoad } from '../../components/useLoad';
import type { CustomerAddress } from '../../domain/account/customer';
import { defaultFirst } from '../../domain/addresses/book';
import { t } from '../../i18n';
import { Pulse } from '../../platform/Pulse';
import { fetchUserInfo } from '../../services/account';
import { getCustomer } from '../../state/account';
import { useAppSelector } from '../../state/hooks';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { KorAddressItems } from './KorAddressItems';
import { usePlaces } from '../../components/usePlaces';

const skeleton = (
  <Pulse style={{ gap: GUTTER }}>
    {[0, 1, 2].map((card) => (
      <View key={card} aria-busy style={{ height: ofHeight(20), backgroundColor: theme.white }} />
    ))}
  </Pulse>
);

interface Props extends Omit<ComponentProps<typeof FormPage>, 'children'> {
  mark: 'default_shipping' | 'default_billing';
  choice: 'primary_address' | 'preferred_address';
  onAdd: () => void;
  onChoose: (address: CustomerAddress) => void;
  onEdit: (address: CustomerAddress) => void;
  /** Not offered for the default address. */
  onDelete?: (address: CustomerAddress) => void;
}

/** The shopper's addresses, the default one first. */
export function SavedAddresses({ mark, choice, onAdd, onChoose, onEdit, onDelete, ...page }: Props) {
  const load = useLoad(fetchUserInfo);
  const { addresses } = useAppSelector(getCustomer);
  usePlaces();
  return (
    <FormPage {...page}>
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
    </FormPage>
  );
}

const styles = StyleSheet.create({
  nothing: { marginTop: ofHeight(10), textAlign: 'center', color: theme.subheader },
  list: { gap: GUTTER },
});
