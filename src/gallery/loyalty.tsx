import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { AccountJoinCard } from 'brisalde/components/loyalty/AccountJoinCard';
import { KorOrviAppStoreBanner } from 'brisalde/components/loyalty/KorOrviAppStoreBanner';
import { JoinCard } from 'brisalde/components/loyalty/JoinCard';
import { KorOrviGradientButton } from 'brisalde/components/loyalty/KorOrviGradientButton';
import { KorOrviInput } from 'brisalde/components/loyalty/KorOrviInput';
import { KorOrviPillButton } from 'brisalde/components/loyalty/KorOrviPillButton';
import { KorOrviLinkCardPrompt } from 'brisalde/components/loyalty/KorOrviLinkCardPrompt';
import { KorOrviMyAccountBannerPoints } from 'brisalde/components/loyalty/KorOrviMyAccountBannerPoints';
import { OrviMobileField } from 'brisalde/components/loyalty/OrviMobileField';
import { useLoyaltySheets } from 'brisalde/components/loyalty/useLoyaltySheets';
import { usePhoneCountry } from 'brisalde/components/loyalty/usePhoneCountry';
import { KorOrviBagLinkCardForm } from 'brisalde/screens/basket/KorOrviBagLinkCardForm';
import { KorOrviCheckoutLinkByEmail } from 'brisalde/screens/checkout/KorOrviCheckoutLinkByEmail';
import { KorOrviCheckoutLinkForm } from 'brisalde/screens/checkout/KorOrviCheckoutLinkForm';
import { KorOrviTierSlider } from 'brisalde/screens/loyalty/KorOrviTierSlider';
import { t } from 'brisalde/i18n';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { toastCallbackOf, type Shelf, withFullWidth } from './shelf';

const pressed = () => toastCallbackOf('Pressed')();

const actions = { onJoin: pressed, onLink: pressed, onLearnMore: pressed };
const member = { tkr_identifier_number: '6299010000000001', tkr_points: 12450, tkr_on_hold_points: 320 };

function Field({ value: first = '', ...props }: ComponentProps<typeof KorOrviInput>) {
  const [value, change] = useState(first);
  return <KorOrviInput {...props} value={value} onChangeText={change} />;
}

function Mobile() {
  const { country, countries, choose } = usePhoneCountry();
  const [value, change] = useState('');
  return (
    <OrviMobileField
      country={country}
      countries={countries}
      onChange={choose}
      field={{ value, onChangeText: change }}
    />
  );
}

function Sheets() {
  const { join, link, sheet } = useLoyaltySheets();
  return (
    <>
      <PrimaryButton text={t('become_member')} onPress={join} />
      <PrimaryButton text={t('link_now_text')} onPress={() => link()} />
      {sheet}
    </>
  );
}

export const loyalty: Shelf = {
  KorOrviAppStoreBanner: withFullWidth(() => ({ usual: <KorOrviAppStoreBanner /> })),
  KorOrviGradientButton: () => ({
    filled: <KorOrviGradientButton label={t('verify')} onPress={pressed} />,
    outlined: <KorOrviGradientButton isOutLine label={t('say_hello_to_orvi')} onPress={pressed} />,
    disabled: <KorOrviGradientButton disable label={t('verify')} onPress={pressed} />,
    busy: <KorOrviGradientButton isBusy label={t('verify')} onPress={pressed} />,
  }),
  KorOrviPillButton: () => ({
    filled: <KorOrviPillButton isOutLine={false} label={t('signup_join_now')} onPress={pressed} />,
    outlined: <KorOrviPillButton isOutLine numbers={0} label={` ${t('pts')}`} onPress={pressed} />,
    translucent: (
      <View style={{ backgroundColor: theme.orviPurpleMedium }}>
        <KorOrviPillButton numbers={1250} label={` ${t('pts')}`} onPress={pressed} />
      </View>
    ),
  }),
  KorOrviInput: () => ({
    empty: <Field type="otp" title={t('enter_otp')} />,
    filled: <Field type="orvi_card" title={t('orvi_card_number_title')} value="6299 4100" />,
    wrong: <Field type="email" title={t('email_address')} value="sara@" error={t('incorrect_otp')} />,
    'a mobile number': <Mobile />,
  }),
  useLoyaltySheets: () => ({ usual: <Sheets /> }),
  KorOrviLinkCardPrompt: withFullWidth(() => ({ usual: <KorOrviLinkCardPrompt /> })),
  KorOrviBagLinkCardForm: withFullWidth(() => ({ usual: <KorOrviBagLinkCardForm /> })),
  KorOrviCheckoutLinkByEmail: withFullWidth(() => ({ usual: <KorOrviCheckoutLinkByEmail /> })),
  KorOrviCheckoutLinkForm: withFullWidth(() => ({ usual: <KorOrviCheckoutLinkForm /> })),
  JoinCard: withFullWidth(() => ({
    'for guests': <JoinCard isGuest {...actions} />,
    'for customers': <JoinCard isGuest={false} {...actions} />,
  })),
  AccountJoinCard: withFullWidth(() => ({ usual: <AccountJoinCard {...actions} /> })),
  KorOrviMyAccountBannerPoints: withFullWidth(() => ({
    'of the first tier': <KorOrviMyAccountBannerPoints member={member} tier="Tier1" />,
    'of the highest tier, without points': <KorOrviMyAccountBannerPoints member={{}} tier="Tier3" />,
  })),
  KorOrviTierSlider: () => ({
    'at the start': <KorOrviTierSlider tier="Tier1" next="Tier2" percent={0} />,
    'over the name': <KorOrviTierSlider tier="Tier1" next="Tier2" percent={20} />,
    'near the next tier': <KorOrviTierSlider tier="Tier2" next="Tier3" percent={90} />,
  }),
};
