import type { RouteName } from '../../domain/routes';
import type { TextKey } from '../../i18n';
import { openInAppBrowser } from '../../platform/browser';
import { ScreenNames, type ScreenName } from '../../services/analytics/screenNames';

interface PageOfRoute {
  /** The page's key, unless the route's parameters name another. */
  page: string;
  /** The heading, whatever title the page has. */
  heading: TextKey;
  /** The test identifier of the page's header. */
  headerID?: string;
  /** Opens web addresses. Without this function, the phone's browser opens them. */
  openAddress?: (url: string) => Promise<boolean>;
  /** The name for the monitoring service, if it isn't the page's key. */
  view?: ScreenName;
  /** The name under which the visit is reported. Without it, no visit is reported. */
  visit?: ScreenName;
  /** The name for the personalisation service. Without it, the service isn't told. */
  pageView?: string;
}

/** Routes that show one information page each. `StaticPages` shows any of them. */
export const PAGES: Partial<Record<RouteName, PageOfRoute>> = {
  AboutUs: {
    page: 'about-us',
    heading: 'about_Us',
    headerID: 'brsd_korprimaryheader_component',
    view: ScreenNames.AboutUsPage,
    visit: ScreenNames.AboutUsPage,
  },
  DeliveryInformation: {
    page: 'delivery-information',
    heading: 'delivery_information',
    headerID: 'brsd_korprimaryheader_delivery_information',
  },
  FaqPage: { page: 'faqs', heading: 'faq', headerID: 'brsd_korprimaryheader_faq' },
  PrivacyPolicy: {
    page: 'privacy-policy',
    heading: 'privacy_policy',
    view: ScreenNames.PrivacyPolicyPage,
    pageView: 'Privacy Policy',
  },
  ReturnsRefunds: {
    page: 'returns-refunds',
    heading: 'refund_return',
    headerID: 'brsd_refund_return_korprimaryheader_component',
    openAddress: openInAppBrowser,
    view: ScreenNames.ReturnRefundsPage,
    visit: ScreenNames.ReturnRefundsPage,
    pageView: 'Returns and Refunds',
  },
  SaleTermsandCondition: {
    page: 'terms-conditions-sale',
    heading: 'terms_conditions_sale',
    headerID: 'brsd_saleterms_korprimaryheader_component',
  },
  TermsandConditions: {
    page: 'website-terms-conditions',
    heading: 'App_terms_condition',
    headerID: 'brsd_termsandcondition_korprimaryheader_app_terms_condition',
    view: ScreenNames.TermsConditionPage,
    visit: ScreenNames.TermsConditionPage,
    pageView: 'Terms and Conditions',
  },
};
