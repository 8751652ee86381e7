import { Suspense, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { ChoiceField } from '../../components/forms/ChoiceField';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { Loaded } from '../../components/Loaded';
import { KorLoader } from '../../components/notices/KorLoader';
import { KorNormalMessage } from '../../components/notices/KorNormalMessage';
import { fieldsOf, isPlaceField, type AddressField } from '../../domain/addresses/form';
import type { Places } from '../../domain/addresses/places';
import type { MarketConfig } from '../../domain/markets';
import { t } from '../../i18n';
import { resourceClose } from '../../images';
import { performance } from '../../platform/sdk/performance';
import { ScreenNames, useMonitoringView } from '../../services/screenNames';
import { useAppSelector } from '../../state/hooks';
import { getDeliveryPromptMsg, getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_14, Wrapper } from '../../theme/text';
import { AddressMap } from './AddressMap';
import { CHOOSE } from './pickers';
import { useAddressForm, useAddressPurpose } from './useAddressForm';
import { usePlaces } from './usePlaces';

/** Of all that is typed but the e-mail address. */
const LONGEST = 30;

interface Props {
  places: Places;
  market: MarketConfig;
}

function AddressForm({ places, market }: Props) {
  const { form, map, isGuest, referral, placeField, cancel } = useAddressForm(places, market);
  const fields = fieldsOf(market.code.alpha2);
  const asksForFloor = fields.some(({ name }) => name === 'floor');
  const isNewAtHome = referral.referer === 'my-account' && referral.action === 'add';
  const prompt = useAppSelector(getDeliveryPromptMsg);

  const labelOf = (name: AddressField) => t(name === 'apartment' && asksForFloor ? 'apartment_eg' : name);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={styles.page}
    >
      {map.isAbroad && prompt && <KorNormalMessage message={prompt} />}
      <PrimaryButton
        text={t(referral.referer === 'my-account' ? 'select_my_location' : 'deliver_to_my_location')}
        testID="submit_button"
        isBusy={map.isLocating}
        onPress={() => void map.locate()}
        style={styles.inset}
      />
      <AddressMap map={map} />
      <View style={[styles.fields, styles.inset]}>
        {fields.map(({ name, isNeeded }) =>
          isPlaceField(name) ? (
            <ChoiceField
              key={name}
              testID="brsd_korcustomtextinput_selectarea"
              title={labelOf(name)}
              mandatory={isNeeded}
              placeholder={t(CHOOSE[name])}
              {...placeField(name)}
            />
          ) : (
            <KorValidatedTextInput
              key={name}
              title={labelOf(name)}
              mandatory={isNeeded}
              maxLength={LONGEST}
              autoCapitalize="words"
              {...form.field(name)}
            />
          ),
        )}
        <KorTitleText label={t('contact_information').toUpperCase()} testID="add_address" />
        <KorValidatedTextInput
          type="fullname"
          title={t('full_name')}
          mandatory
          maxLength={LONGEST}
          autoCapitalize="words"
          {...form.field('full_name')}
        />
        <KorValidatedTextInput
          type="email"
          title={t('email')}
          mandatory={isGuest}
          editable={isGuest}
          {...form.field('email')}
        />
        <KorValidatedTextInput
          type="mobile_no"
          title={t('mobile_number')}
          mandatory
          maxLength={market.mobileNumLength}
          start={<BodyText_14 style={styles.code}>{market.countryCode}</BodyText_14>}
          {...form.field('mobile_number')}
        />
        <View style={styles.buttons}>
          <PrimaryButton
            text={t(isNewAtHome ? 'add_address' : 'save')}
            testID="submit_button"
            isActive={form.isValid}
            isBusy={form.isSending}
            onPress={form.submit}
            style={styles.button}
          />
          {referral.action === 'edit' && (
            <PrimaryButton
              text={t('cancel_caps')}
              testID="cancel_button"
              onPress={cancel}
              style={styles.button}
            />
          )}
        </View>
      </View>
    </ScrollView>
  );
}

function useReport(isReady: boolean, isEdit: boolean) {
  useMonitoringView(ScreenNames.AddAddressPage);
  const [trace] = useState(() => performance.newTrace(isEdit ? 'EditAddressPage' : 'AddAddressPage'));
  useEffect(() => trace.start(), [trace]);
  useEffect(() => {
    if (isReady) trace.stop();
  }, [trace, isReady]);
}

/** Takes a new address, or changes one: for the address book, and for deliveries and bills at checkout. */
export default function AddAddress() {
  const places = usePlaces();
  const market = useAppSelector(getMarketConfig);
  const { referer, action } = useAddressPurpose();
  useReport(!!places.content, action === 'edit');
  const isAtHome = referer === 'my-account';
  const title = action === 'add' ? 'addNewAddressTitle' : 'editAddress';
  return (
    <Wrapper>
      <KorPrimaryHeader
        back
        label={t(isAtHome ? title : 'delivery_information')}
        image={isAtHome ? resourceClose : undefined}
      />
      <Suspense fallback={<KorLoader loading />}>
        <Loaded {...places}>{(all) => market && <AddressForm places={all} market={market} />}</Loaded>
      </Suspense>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { gap: GUTTER, paddingVertical: GUTTER },
  inset: { marginHorizontal: GUTTER },
  fields: { gap: ofHeight(2) },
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
