import { KorBackToTop } from 'brisalde/components/buttons/KorBackToTop';
import { KorBiometric } from 'brisalde/components/buttons/KorBiometric';
import { KorClickableText } from 'brisalde/components/buttons/KorClickableText';
import { KorFloatingButtonBag } from 'brisalde/screens/checkout/KorFloatingButtonBag';
import { KorImageButtonRYV } from 'brisalde/components/buttons/KorImageButtonRYV';
import { KorSearchInput } from 'brisalde/components/search/KorSearchInput';
import { KorSocialSignInButton } from 'brisalde/components/buttons/KorSocialSignInButton';
import { KorTextWithLink } from 'brisalde/components/buttons/KorTextWithLink';
import { FootButton } from 'brisalde/components/buttons/FootButton';
import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { t } from 'brisalde/i18n';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import closeIcon from '../../library/assets/images/close/close.png';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const pressed = () => toastCallbackOf('Pressed')();

const Bar = (props: Partial<ComponentProps<typeof KorFloatingButtonBag>>) => (
  <KorFloatingButtonBag
    TotalLabel={`${t('order_total')} (3 ${t('items_bag_spc')})`}
    TotalValue="1,249.50"
    text={t('continue_button')}
    onPress={pressed}
    {...props}
  />
);

export const buttons: Shelf = {
  FootButton: withFullWidth(() => ({
    'below a page': <FootButton text={t('continue_button')} onPress={pressed} />,
  })),
  PrimaryButton: () => ({
    active: <PrimaryButton text={t('save')} isActive onPress={pressed} />,
    outlined: <PrimaryButton text={t('continue_shopping')} onPress={pressed} />,
    disabled: <PrimaryButton text={t('update_password')} disable onPress={pressed} />,
    'active and disabled': <PrimaryButton text={t('update_password')} isActive disable onPress={pressed} />,
    transparent: <PrimaryButton text={t('addNewAddress')} isTransparent onPress={pressed} />,
    low: <PrimaryButton text={t('add')} isActive minHeight onPress={pressed} />,
    busy: <PrimaryButton text={t('add')} isActive minHeight isBusy onPress={pressed} />,
  }),
  KorFloatingButtonBag: withFullWidth(() => ({
    active: <Bar isActive />,
    'not ready': <Bar />,
    'the total is too low to pay later': (
      <Bar
        isActive
        currentSelectedPaymentMethod="postpay"
        postpaythreshold={{ min_amount: 200000 }}
        TotalValueNumerical="1249.50"
      />
    ),
  })),
  KorImageButtonRYV: () => ({
    usual: <KorImageButtonRYV text={t('add')} showTouchIntraction onPress={pressed} />,
    disabled: <KorImageButtonRYV text={t('add')} disablemode onPress={pressed} />,
    loading: <KorImageButtonRYV text={t('add')} showAddLoading onPress={pressed} />,
  }),
  KorSearchInput: () => ({
    usual: <KorSearchInput lable={t('search_products')} onPress={pressed} />,
    'of search results': <KorSearchInput lable={t('my_favourite')} onPress={pressed} onCancel={pressed} />,
    'with voice and barcodes': (
      <KorSearchInput showVoice lable={t('search_products')} onPress={pressed} onPressBarcode={pressed} />
    ),
    'with a button that clears it, and a picture': (
      <KorSearchInput
        isBackShowing
        lable={t('my_favourite')}
        onPress={pressed}
        onCancel={pressed}
        onClearPress={pressed}
        closeImg={closeIcon}
      />
    ),
  }),
  KorClickableText: () => ({
    underlined: (
      <KorClickableText
        label={t('forgotten_password')}
        to={{ route: 'ForgotPassword', params: { paramName: 'sara@example.com' } }}
        underLine
      />
    ),
    'goes back': <KorClickableText label={t('go_back')} />,
  }),
  KorBackToTop: () => ({
    usual: (
      <View style={{ height: 70 }}>
        <KorBackToTop onPress={pressed} />
      </View>
    ),
  }),
  KorBiometric: () => ({ usual: <KorBiometric onPress={pressed} /> }),
  KorSocialSignInButton: () => ({
    facebook: <KorSocialSignInButton loginType="facebook" onPress={pressed} />,
    google: <KorSocialSignInButton loginType="google" isNew onPress={pressed} />,
    apple: <KorSocialSignInButton loginType="apple" onPress={pressed} />,
  }),
  KorTextWithLink: () => ({ usual: <KorTextWithLink /> }),
};
