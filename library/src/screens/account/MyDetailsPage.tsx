import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { MobileField } from '../../components/forms/MobileField';
import { useForm } from '../../components/forms/useForm';
import { Loaded } from '../../components/Loaded';
import { useLoad } from '../../components/useLoad';
import { useTemporary } from '../../components/useTemporary';
import { attributeOf, fullNameOf, type CustomerRecord } from '../../domain/account/customer';
import { changedCustomer } from '../../domain/account/details';
import { isMobileNumber } from '../../domain/mobileNumbers';
import { numberForForm } from '../../domain/phoneNumbers';
import { fullNameFault } from '../../domain/validation';
import { t } from '../../i18n';
import { fetchUserInfo, updateUserInfo } from '../../services/account';
import { getCustomerRecord } from '../../state/account';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { styleSet } from '../../theme/styleSets';
import { FormPage } from '../../components/forms/FormPage';

interface Props {
  customer: CustomerRecord;
  onSaved: () => void;
}

function useDetails({ customer, onSaved }: Props) {
  const market = useAppSelector(getMarketConfig);
  const code = market?.countryCode ?? '';
  const known = {
    name: fullNameOf(customer),
    mobile: numberForForm(code, attributeOf(customer, 'phone_number')),
  };
  const form = useForm({
    start: known,
    storedValues: known,
    check: ({ name, mobile }) => ({
      name: fullNameFault(name),
      mobile: isMobileNumber(mobile, market) ? undefined : 'please_enter_your_valid_mobile_number',
    }),
    async send() {
      await updateUserInfo((current) => changedCustomer(current, changes, code));
      onSaved();
    },
  });
  const changes: Partial<typeof known> = Object.fromEntries(
    Object.entries(form.values).filter(([name, value]) => value !== known[name as keyof typeof known]),
  );
  return { form, isChanged: Object.keys(changes).length > 0 };
}

function DetailsForm({ customer, onSaved }: Props) {
  const { form, isChanged } = useDetails({ customer, onSaved });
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
      <MobileField
        title={t('my_details_mobile')}
        mandatory
        placeholder={t('entr_your_mobile_number')}
        {...form.field('mobile', { minErrorLength: 1 })}
      />
      <PrimaryButton
        testID="EnglishLanguageButton"
        text={t('save_changes')}
        {...form.button}
        isPossible={form.isValid && isChanged}
      />
    </>
  );
}

/** Milliseconds for which the page shows that the changes are saved. */
const NOTICE_DURATION = 2000;

export default function MyDetailsPage() {
  const customer = useAppSelector(getCustomerRecord);
  const page = useLoad(fetchUserInfo);
  const [isSaved, setSaved] = useTemporary<true>(NOTICE_DURATION);
  return (
    <FormPage
      style={styles.MainContainer}
      title={t('my_deatils')}
      notice={isSaved && { message: t('my_details_success'), isvalid: true }}
    >
      <Loaded {...page} content={customer}>
        {(content) => <DetailsForm customer={content} onSaved={() => setSaved(true)} />}
      </Loaded>
    </FormPage>
  );
}

const styles = styleSet('myDetailStyle', { MainContainer: {} });
