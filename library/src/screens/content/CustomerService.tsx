import { ScrollView } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { NavigationRowList } from '../../components/rows/NavigationRowList';
import { t } from '../../i18n';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { Wrapper } from '../../theme/text';
import { customerServicePages } from './customerServicePages';

/** Leads to the information pages and to the contact form. */
export default function CustomerService() {
  useScreenReport(ScreenNames.CustomrServicePage);
  usePageTrace('CustomerServicePage', true);
  return (
    <Wrapper>
      <KorPrimaryHeader testID="brsd_korprimaryheader_customer_service" back label={t('customer_Service')} />
      <ScrollView testID="Mirel_CustomerServiceFlastList">
        <NavigationRowList data={customerServicePages.rows()} />
      </ScrollView>
    </Wrapper>
  );
}
