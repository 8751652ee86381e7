import { KorFeatureLinkList } from 'brisalde/components/rows/KorFeatureLinkList';
import { KorFeatureList } from 'brisalde/components/rows/KorFeatureList';
import { KorImageWithText } from 'brisalde/components/rows/KorImageWithText';
import { KorRowBack } from 'brisalde/components/rows/KorRowBack';
import { KorRowToggle } from 'brisalde/components/rows/KorRowToggle';
import { KorRowWithImage } from 'brisalde/components/rows/KorRowWithImage';
import { NavigationRowList } from 'brisalde/components/rows/NavigationRowList';
import { t } from 'brisalde/i18n';
import { MyAccountSkeleton } from 'brisalde/screens/account/MyAccountSkeleton';
import { type ComponentProps, useState } from 'react';
import arrowRightIcon from '../../library/assets/images/arrow-right/arrow-right-blue.png';
import pinIcon from '../../library/assets/images/find-a-stores/ic-mirel-stores.png';
import inspirationIcon from '../../library/assets/images/inspiration/ic-inspiration.png';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const pressed = () => toastCallbackOf('Pressed')();

const Row = (props: Partial<ComponentProps<typeof KorRowWithImage>>) => (
  <KorRowWithImage label={t('my_Orders')} rightSource={arrowRightIcon} onPress={pressed} {...props} />
);

const Store = (props: Partial<ComponentProps<typeof KorRowBack>>) => (
  <KorRowBack rowText={t('find_store')} subText={`2.4 ${t('km')}`} onPress={pressed} {...props} />
);

const features = () => [
  { name: t('find_store'), img: pinIcon },
  { name: t('inspriration_advance_header'), img: inspirationIcon, sub: t('about_us') },
  { name: t('about_us'), img: inspirationIcon, customBg: 'rgba(57, 181, 74, 0.06)' },
];

function Choice() {
  const [selectedIndex, select] = useState(1);
  return (
    <KorFeatureList
      data={features()}
      selectedIndex={selectedIndex}
      onPressItem={(_, index) => select(index)}
    />
  );
}

export const rows: Shelf = {
  KorRowWithImage: withFullWidth(() => ({
    usual: <Row />,
    'news to read': <Row notificationCount={100} />,
    value: <Row label={t('sort_by_key')} rightLabel={t('my_favourite')} />,
    active: <Row isActive />,
    transparent: <Row transparent />,
    'upper case': <Row label={t('faq')} />,
    'letters as they come': <Row label={t('faq')} isIA rightSource={undefined} />,
    'nothing to press': <Row label="1.32.1340" rightSource={undefined} onPress={undefined} />,
  })),
  KorRowBack: withFullWidth(() => ({
    store: <Store />,
    'long name': <Store rowText={t('apple_sign_in_note')} />,
    setting: <Store subText={undefined} settingText={t('sign_out')} />,
    'without arrow': <Store showArrow={false} />,
    'store that has the product': <Store pudoData={{ store_name: '' }} />,
    'collection point': (
      <Store
        rowText={t('aramex_collection_point')}
        pudoData={{ pudo_service: 1, store_name: t('find_store') }}
      />
    ),
  })),
  KorRowToggle: withFullWidth(() => ({
    off: <KorRowToggle label={t('is_appointment_for_you')} togglePress={toastCallbackOf('Toggled')} />,
    'on, in an appointment': (
      <KorRowToggle
        label={t('is_appointment_for_you')}
        bioEnable
        isFromAppiontment
        togglePress={toastCallbackOf('Toggled')}
      />
    ),
    'shows what the phone allows': (
      <KorRowToggle label={t('news_update')} fromSettings togglePress={toastCallbackOf('Toggled')} />
    ),
  })),
  KorFeatureList: withFullWidth(() => ({
    'default rows': <KorFeatureList onPressItem={toastCallbackOf('Pressed')} />,
    menu: <KorFeatureList data={features()} isFromHome onPressItem={toastCallbackOf('Pressed')} />,
    choice: <Choice />,
  })),
  NavigationRowList: withFullWidth(() => ({
    usual: (
      <NavigationRowList
        data={[
          { name: t('my_details'), route: 'MyDetailsPage' },
          { name: t('address_book'), route: 'AddrerssBook' },
        ]}
      />
    ),
    'default rows with separators': <NavigationRowList hasLastRowSeparator />,
    'news, without separators': (
      <NavigationRowList
        showScroll
        hideRowSeparator
        data={[
          { name: t('my_Orders'), route: 'MyOrders', notificationCount: 3 },
          { name: t('my_reviews'), route: 'MyReviews', notificationCount: 100 },
        ]}
      />
    ),
  })),
  KorFeatureLinkList: withFullWidth(() => ({ 'default rows': <KorFeatureLinkList /> })),
  KorImageWithText: () => ({
    usual: <KorImageWithText source={pinIcon} label={t('find_store')} onPress={pressed} />,
  }),
  MyAccountSkeleton: withFullWidth(() => ({
    customer: <MyAccountSkeleton />,
    guest: <MyAccountSkeleton isGuest />,
  })),
};
