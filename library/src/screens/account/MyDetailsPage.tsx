import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { useForm } from '../../components/forms/useForm';
import { Loaded } from '../../components/Loaded';
import { useLoad } from '../../components/useLoad';
import { attributeOf, fullNameOf, type CustomerRecord } from '../../domain/account/customer';
import { changedCustomer } from '../../domain/account/details';
import { nationalNumber } from '../../domain/phoneNumbers';
import { fullNameFault, mobileNumbers } from '../../domain/validation';
import { t } from '../../i18n';
import { showToast } from '../../platform/toast';
import { fetchUserInfo, updateUserInfo } from '../../services/customer';
import { getCustomerRecord } from '../../state/account';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { FormPage } from '../../components/forms/FormPage';

function useDetails(customer: CustomerRecord) {
  const isMobileNumber = use(mobileNumbers());
  const market = useAppSelector(getMarketConfig);
  const code = market?.countryCode ?? '';
  const known = {
    name: fullNameOf(customer),
    mobile: nationalNumber(code, attributeOf(customer, 'phone_number')),
  };
  const form = useForm({
    start: known,
    check: ({ name, mobile }) => ({
      name: fullNameFault(name.trim()),
      mobile: isMobileNumber(mobile, market) ? undefined : 'please_enter_your_valid_mobile_number',
    }),
    async send(details) {
      await updateUserInfo((current) => changedCustomer(current, details, code));
      showToast(t('my_details_success'), { duration: 2000 });
    },
  });
  const { name, mobile } = form.values;
  const isChanged = name.trim() !== known.name || mobile !== known.mobile;
  return { form, code, longest: market?.mobileNumLength, isChanged };
}

function Details({ customer }: { customer: CustomerRecord }) {
  const { form, code, longest, isChanged } = useDetails(customer);
  return (
    <>
      <KorValidatedTextInput
        testID="bsrd_kbml_login_email"
        type="email"
        title={t('my_detail_email')}
        value={customer.email}
        editable={false}
      />
      <KorValidatedTextInput
        testID="bsrd_kbml_login_full_name"
        type="fullname"
        title={t('full_name')}
        mandatory
        placeholder={t('entr_full_name')}
        {...form.field('name')}
      />
      <View>
        <BodyText_13 style={styles.heading}>{t('my_details_mobile')}</BodyText_13>
        <View style={styles.number}>
          <View style={styles.code}>
            <KorValidatedTextInput aria-label={t('my_details_mobile')} value={code} editable={false} />
          </View>
          <View style={styles.mobile}>
            <KorValidatedTextInput
              testID="bsrd_kbml_login_mobile"
              type="mobile_no"
              placeholder={t('entr_your_mobile_number')}
              maxLength={longest}
              {...form.field('mobile', { isJudgedWhileTyping: true })}
            />
          </View>
        </View>
      </View>
      <PrimaryButton
        testID="EnglishLanguageButton"
        text={t('save_changes')}
        {...form.button}
        isActive={form.isValid && isChanged}
        disable={!form.isValid || !isChanged}
      />
    </>
  );
}

/** Waits for the customer's record: without it there is nothing that could be changed. */
export default function MyDetailsPage() {
  const customer = useAppSelector(getCustomerRecord);
  const page = useLoad(fetchUserInfo);
  return (
    <FormPage title={t('my_deatils')}>
      <Loaded {...page} content={customer}>
        {(content) => <Details customer={content} />}
      </Loaded>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: ofHeight(1.1), color: theme.primary },
  number: { flexDirection: 'row', gap: ofWidth(2.5) },
  code: { width: '20%' },
  mobile: { flex: 1 },
});
