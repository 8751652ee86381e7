import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { MobileField } from '../../components/forms/MobileField';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded } from '../../components/Loaded';
import { KorGetDirection } from '../../components/stores/KorGetDirection';
import { useLoad } from '../../components/useLoad';
import type { CustomerRecord } from '../../domain/account/customer';
import { t } from '../../i18n';
import { FormScrollView } from '../../platform/FormScrollView';
import { findCustomer } from '../../services/account';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { isGuestUser } from '../../state/login';
import type { ChosenStore } from '../../state/stores';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_12, BodyText_13, Wrapper } from '../../theme/text';
import { FootButton } from '../../components/buttons/FootButton';
import { useCollector, useStoreToCollectAt } from './useCollector';

const Title = ({ text }: { text: string }) => (
  <BodyText_13 isBold role="heading" style={styles.title}>
    {text}
  </BodyText_13>
);

interface Props {
  store: ChosenStore;
  /** Empty for a guest. */
  customer: Partial<CustomerRecord>;
}

function CollectorForm({ store, customer }: Props) {
  const { form, hasEmail } = useCollector(store, customer);
  return (
    <>
      <FormScrollView contentContainerStyle={styles.page}>
        <Title text={t('selected_store')} />
        <View style={styles.store}>
          <KorGetDirection store={store} distance={store.distance} />
        </View>
        <View>
          <Title text={t('contact_information_lbl')} />
          <BodyText_12 style={styles.note}>{t('contact_info_description')}</BodyText_12>
        </View>
        <KorValidatedTextInput
          testID="bsrd_kbml_login_full_name"
          type="fullname"
          title={t('full_name')}
          mandatory
          autoCapitalize="words"
          {...form.field('fullName')}
        />
        <KorValidatedTextInput
          testID="bsrd_kbml_login_email"
          type="email"
          title={t('email_address')}
          mandatory={!hasEmail}
          editable={!hasEmail}
          {...form.field('email')}
        />
        <MobileField
          title={t('order_details_mobile_no')}
          placeholder={t('entr_your_mobile_number')}
          {...form.field('mobileNo', { minErrorLength: 1 })}
        />
      </FormScrollView>
      <FootButton
        text={t('continue_button')}
        testID="brsd_primarybutton_continue_button"
        onPress={form.submit}
      />
    </>
  );
}

/** The form for the name and contact details of the person who collects the order from the chosen store. */
export default function CollectionDetailsPage() {
  useMonitoringView(ScreenNames.CollectionDetailsPage);
  useEffect(() => callDYPageViewEvent('Collection Details', 'OTHER'), []);
  const store = useStoreToCollectAt();
  const customer = useLoad<Partial<CustomerRecord>>(async () => (isGuestUser() ? {} : findCustomer()));
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('collection_details')} />
      <Loaded {...customer}>{(known) => store && <CollectorForm store={store} customer={known} />}</Loaded>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { gap: ofHeight(2), padding: GUTTER },
  title: { color: theme.primary },
  store: { padding: GUTTER, backgroundColor: theme.white },
  note: { marginTop: ofHeight(0.7), color: theme.gray },
});
