import { ScrollView } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { NavigationRowList } from '../../components/rows/NavigationRowList';
import { t } from '../../i18n';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { Wrapper } from '../../theme/text';

const page = (URI: string) => ({ route: 'StaticPages', params: { URI } }) as const;

/** Leads to the information pages and to the contact form. */
export default function CustomerService() {
  useScreenReport(ScreenNames.CustomrServicePage);
  usePageTrace('CustomerServicePage', true);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('customer_Service')} />
      <ScrollView testID="Mirel_CustomerServiceFlastList">
        <NavigationRowList
          data={[
            { name: t('faq'), ...page('faqs'), testID: 'mirel_mydetails' },
            { name: t('contact_us'), route: 'ContactUsPage', testID: 'mirel_PaymentCards' },
            {
              name: t('App_terms_condition'),
              ...page('website-terms-conditions'),
              testID: 'mirel_User_notifications',
            },
            {
              name: t('terms_conditions_sale'),
              ...page('terms-conditions-sale'),
              testID: 'mirel_AddrerssBook',
            },
            { name: t('privacy_policy'), ...page('privacy-policy'), testID: 'mirel_AddrerssBook' },
            {
              name: t('delivery_information'),
              ...page('delivery-information'),
              testID: 'mirel_AddrerssBook',
            },
            { name: t('refund_return'), route: 'ReturnsRefunds', testID: 'mirel_AddrerssBook' },
          ]}
        />
      </ScrollView>
    </Wrapper>
  );
}
