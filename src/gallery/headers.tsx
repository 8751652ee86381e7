import { KorBrandLogo } from 'brisalde/components/headers/KorBrandLogo';
import { KorExpandText } from 'brisalde/components/rows/KorExpandText';
import { KorMainHeader } from 'brisalde/components/headers/KorMainHeader';
import { KorNormalMessage } from 'brisalde/components/notices/KorNormalMessage';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { KorSeparator } from 'brisalde/components/rows/KorSeparator';
import { KorTitleText } from 'brisalde/components/headers/KorTitleText';
import { t } from 'brisalde/i18n';
import { listIcons } from 'brisalde/listIcons';
import { say, type Shelf } from './shelf';

export const headers: Shelf = {
  KorPrimaryHeader: () => ({
    back: <KorPrimaryHeader label={t('my_Orders')} back />,
    'long title': <KorPrimaryHeader label={t('apple_sign_in_note')} back shadowEnable />,
    'close and clear': (
      <KorPrimaryHeader
        label={t('filter_sort_camel')}
        back
        image={listIcons.closeIcon}
        onPress={() => say('Close')()}
        rightLabel={t('clear')}
        onRightPress={() => say('Clear')()}
      />
    ),
    'image and quantity': (
      <KorPrimaryHeader
        label={t('shop')}
        rightImage={listIcons.searchIcon}
        rightLabel={t('search')}
        quantity={3}
        onRightPress={() => say('Search')()}
      />
    ),
  }),
  KorMainHeader: () => ({
    usual: <KorMainHeader label={t('my_favourite')} subLabel={`12 ${t('items_fav')}`} />,
  }),
  KorTitleText: () => ({
    usual: <KorTitleText label={t('push_notification')} />,
    black: <KorTitleText label={t('push_notification')} blackColor />,
    small: <KorTitleText label={t('push_notification')} smallText />,
  }),
  KorSeparator: () => ({ usual: <KorSeparator label={t('or')} /> }),
  KorNormalMessage: () => ({ usual: <KorNormalMessage message={t('offline_message_toast')} /> }),
  KorExpandText: () => ({
    long: <KorExpandText message={`${t('apple_sign_in_full_note')} ${t('apple_sign_in_full_note')}`} />,
    short: <KorExpandText message={t('onboard_text1')} />,
  }),
  KorBrandLogo: () => ({ usual: <KorBrandLogo /> }),
};
