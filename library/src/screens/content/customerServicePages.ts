import type { NavigationRowItem } from '../../components/rows/NavigationRowList';
import { t } from '../../i18n';
import { replaceable } from '../../replaceable';

const page = (URI: string) => ({ route: 'StaticPages', params: { URI } }) as const;

/** The pages that the customer service links to. Each brand has its own. */
export const customerServicePages = replaceable({
  rows: (): NavigationRowItem[] => [
    { name: t('faq'), ...page('faqs'), testID: 'mirel_mydetails' },
    { name: t('contact_us'), route: 'ContactUsPage', testID: 'mirel_PaymentCards' },
    {
      name: t('App_terms_condition'),
      ...page('website-terms-conditions'),
      testID: 'mirel_User_notifications',
    },
    { name: t('terms_conditions_sale'), ...page('terms-conditions-sale'), testID: 'mirel_AddrerssBook' },
    { name: t('privacy_policy'), ...page('privacy-policy'), testID: 'mirel_AddrerssBook' },
    { name: t('delivery_information'), ...page('delivery-information'), testID: 'mirel_AddrerssBook' },
    { name: t('refund_return'), route: 'ReturnsRefunds', testID: 'mirel_AddrerssBook' },
  ],
});
