import { View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { ChoiceField } from './ChoiceField';
import { FormPage } from '../../components/forms/FormPage';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { Loaded } from '../../components/Loaded';
import { KorLoader } from '../../components/notices/KorLoader';
import { KorNormalMessage } from '../../components/notices/KorNormalMessage';
import { fieldsOf, isPlaceField } from '../../domain/addresses/form';
import { leftToRight } from '../../domain/leftToRight';
import type { Places } from '../../domain/addresses/places';
import type { MarketConfig } from '../../domain/markets';
import { t, type TextKey } from '../../i18n';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { useAppSelector } from '../../state/hooks';
import { getDeliveryPromptMsg, getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14 } from '../../theme/text';
import { variants } from '../../variants';
import { AddressMap } from './AddressMap';
import { PICKER_TITLES } from './pickers';
import { useAddressForm, useAddressPurpose } from './useAddressForm';
import { usePlaces } from '../../components/usePlaces';

/** The most characters in the full name and in each text field of the address. */
const MAX_LENGTH = 30;

/** Examples of what to type, for brands that show them. */
const EXAMPLES: Partial<Record<string, TextKey>> = {
  full_name: 'enter_your_fullname',
  email: 'enter_your_emailID',
  mobile_number: 'enter_your_mobile',
  building: 'enter_your_building_name',
  street: 'enter_your_street',
  apartment: 'enter_your_apartment_name',
};
const exampleOf = (name: string) =>
  variants.hasAddressExamples ? t(EXAMPLES[name] ?? 'type_here_optional') : undefined;

interface Props {
  places: Places;
  market: MarketConfig;
}
type FormProps = Pick<ReturnType<typeof useAddressForm>, 'form' | 'isGuest' | 'placeField'> &
  Pick<Props, 'market'>;

function AddressFields({ form, placeField, market }: FormProps) {
  const fields = fieldsOf(market.code.alpha2);
  const asksForFloor = fields.some(({ name }) => name === 'floor');
  return fields.map(({ name, isNeeded }) => {
    const label = {
      title: t(name === 'apartment' && asksForFloor ? 'apartment_eg' : name),
      mandatory: isNeeded,
    };
    return isPlaceField(name) ? (
      <ChoiceField
        key={name}
        testID="brsd_korcustomtextinput_selectarea"
        placeholder={t(PICKER_TITLES[name])}
        {...label}
        {...placeField(name)}
      />
    ) : (
      <KorValidatedTextInput
        key={name}
        maxLength={MAX_LENGTH}
        autoCapitalize="words"
        placeholder={exampleOf(name)}
        {...label}
        {...form.field(name)}
      />
    );
  });
}

function ContactFields({ form, isGuest, market }: FormProps) {
  return (
    <>
      <KorTitleText label={t('contact_information').toUpperCase()} testID="add_address" />
      <KorValidatedTextInput
        type="fullname"
        title={t('full_name')}
        mandatory
        maxLength={MAX_LENGTH}
        autoCapitalize="words"
        placeholder={exampleOf('full_name')}
        {...form.field('full_name')}
      />
      <KorValidatedTextInput
        type="email"
        title={t('email')}
        mandatory={isGuest}
        editable={isGuest}
        placeholder={exampleOf('email')}
        {...form.field('email')}
      />
      <KorValidatedTextInput
        type="mobile_no"
        title={t('mobile_number')}
        mandatory
        start={<BodyText_14 style={styles.code}>{leftToRight(market.countryCode)}</BodyText_14>}
        placeholder={exampleOf('mobile_number')}
        {...form.field('mobile_number')}
      />
    </>
  );
}

function AddressForm({ places, market }: Props) {
  const { map, referral, cancel, ...fields } = useAddressForm(places, market);
  const { form } = fields;
  const prompt = useAppSelector(getDeliveryPromptMsg);
  const isFromAccount = referral.referer === 'my-account';
  const isEdit = referral.action === 'edit';
  return (
    <>
      <KorLoader loading={form.isSending && !(isFromAccount && isEdit)} isTransparent />
      {map.isAbroad && prompt && <KorNormalMessage message={prompt} />}
      <PrimaryButton
        text={t(isFromAccount ? 'select_my_location' : 'deliver_to_my_location')}
        testID="submit_button"
        isActive={map.hasPermission}
        isBusy={map.isLocating}
        onPress={() => void map.locate()}
      />
      <AddressMap map={map} />
      <AddressFields {...fields} market={market} />
      <ContactFields {...fields} market={market} />
      <View style={styles.buttons}>
        <PrimaryButton
          text={t(isFromAccount && !isEdit ? 'add_address' : 'save')}
          testID="submit_button"
          isActive={form.isValid}
          isBusy={form.isSending}
          onPress={form.submit}
          style={styles.button}
        />
        {isEdit && (
          <PrimaryButton
            text={t('cancel_caps')}
            testID="cancel_button"
            isActive
            onPress={cancel}
            style={styles.button}
          />
        )}
      </View>
    </>
  );
}

function useReport(isReady: boolean, isEditFromAccount: boolean) {
  useMonitoringView(ScreenNames.AddAddressPage);
  usePageTrace('AddAddressPage', isReady);
  usePageTrace('EditAddressPage', isReady, isEditFromAccount);
}

/** The form for a new or edited address, opened from the address book and from checkout. */
export default function AddAddress() {
  const places = usePlaces();
  const market = useAppSelector(getMarketConfig);
  const { referer, action } = useAddressPurpose();
  const isAtHome = referer === 'my-account';
  useReport(!!places.content, isAtHome && action === 'edit');
  const title = action === 'add' ? 'addNewAddressTitle' : 'editAddress';
  return (
    <FormPage title={t(isAtHome ? title : 'delivery_information')} image={isAtHome ? closeIcon : undefined}>
      <Loaded {...places}>{(all) => market && <AddressForm places={all} market={market} />}</Loaded>
    </FormPage>
  );
}

const styles = styleSet('AddAddressStyle', {
  code: {
    marginEnd: ofWidth(3),
    paddingEnd: ofWidth(3),
    borderEndWidth: 1,
    borderEndColor: theme.InputBorderUnFocus,
    color: theme.subheader,
  },
  buttons: { flexDirection: 'row', gap: ofWidth(3), marginTop: ofHeight(1) },
  button: { flex: 1 },
});
