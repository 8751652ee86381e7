import { KorBrandLogo } from 'brisalde/components/headers/KorBrandLogo';
import { KorMainHeader } from 'brisalde/components/headers/KorMainHeader';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { KorTitleText } from 'brisalde/components/headers/KorTitleText';
import { t } from 'brisalde/i18n';
import closeIcon from '../../library/assets/images/close/close.png';
import searchIcon from '../../library/assets/images/search/search-light.png';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

export const headers: Shelf = {
  KorPrimaryHeader: withFullWidth(() => ({
    back: <KorPrimaryHeader label={t('my_Orders')} back />,
    'long title': <KorPrimaryHeader label={t('apple_sign_in_note')} back shadowEnable />,
    'close and clear': (
      <KorPrimaryHeader
        label={t('filter_sort_camel')}
        back
        image={closeIcon}
        onPress={() => toastCallbackOf('Close')()}
        rightLabel={t('clear')}
        onRightPress={() => toastCallbackOf('Clear')()}
      />
    ),
    'image and quantity': (
      <KorPrimaryHeader
        label={t('shop')}
        rightImage={searchIcon}
        rightLabel={t('search')}
        quantity={3}
        onRightPress={() => toastCallbackOf('Search')()}
      />
    ),
  })),
  KorMainHeader: withFullWidth(() => ({
    usual: <KorMainHeader label={t('my_favourite')} subLabel={`12 ${t('items_fav')}`} />,
  })),
  KorTitleText: () => ({
    usual: <KorTitleText label={t('push_notification')} />,
    black: <KorTitleText label={t('push_notification')} blackColor />,
    small: <KorTitleText label={t('push_notification')} smallText />,
  }),
  KorBrandLogo: () => ({ usual: <KorBrandLogo /> }),
};
