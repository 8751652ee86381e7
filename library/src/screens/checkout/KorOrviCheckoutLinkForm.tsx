import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import tickIcon from '../../../assets/images/tick/tick.png';
import { Icon } from '../../components/Icon';
import { IdentifierChoices, IdentifierField } from '../../components/loyalty/CardSearchFields';
import { LinkedText } from '../../components/loyalty/LinkedText';
import { SmallButton } from '../../components/loyalty/SmallButton';
import { useLoyaltySheets } from '../../components/loyalty/useLoyaltySheets';
import { AlertText } from '../../components/notices/AlertText';
import { Tooltip } from '../../components/Tooltip';
import { t } from '../../i18n';
import { inertWhen } from '../../platform/accessibility';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_14 } from '../../theme/text';
import { useLinkForm } from './useLinkForm';

/** The form for the loyalty card on which the order earns points, for shoppers without a linked card. */
export function KorOrviCheckoutLinkForm() {
  const { search, lockedValue, isLinked, isBusy, apply, decline } = useLinkForm();
  const isGuest = useAppSelector(isGuestUser);
  const sheets = useLoyaltySheets();
  return (
    <View style={[styles.form, isBusy && styles.busy]}>
      <View style={styles.row}>
        <BodyText_14 style={styles.title}>{t('already_a_member')}</BodyText_14>
        <Tooltip aria-label={t('already_a_member')} text={t('already_member_tooltip')}>
          <Icon source={infoIcon} color={theme.orviPurpleMedium} style={styles.icon} />
        </Tooltip>
      </View>
      <View {...inertWhen(isLinked)} style={isLinked && styles.busy}>
        <IdentifierChoices search={search} />
      </View>
      <View style={styles.row}>
        <View style={styles.field}>
          <IdentifierField
            search={search}
            isLocked={lockedValue !== undefined}
            {...(lockedValue !== undefined && { value: lockedValue })}
          />
        </View>
        {isLinked ? (
          <Icon source={tickIcon} color={theme.orviValidationGreen} style={styles.icon} />
        ) : (
          <SmallButton text={t('apply_small')} isBusy={isBusy} onPress={() => void apply()} />
        )}
      </View>
      <AlertText text={search.form.failure} style={styles.failure} />
      {isLinked && <BodyText_12 style={styles.linked}>{t('points_credit_account')}</BodyText_12>}
      {lockedValue === undefined ? (
        <LinkedText
          text={`${t('not_a_member_yet')}  ${t('sign_up_now')}`}
          link={t('sign_up_now')}
          onPress={sheets.join}
        />
      ) : (
        <LinkedText text={t('not_you')} link={t('not_you')} onPress={() => void decline()} />
      )}
      {!isGuest && (
        <View style={styles.account}>
          <LinkedText
            text={`${t('link_to_collect_spend')} ${t('checkout_link_ac_now')}`}
            link={t('checkout_link_ac_now')}
            onPress={() => sheets.link()}
          />
        </View>
      )}
      {sheets.sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: ofWidth(3), padding: GUTTER, backgroundColor: theme.white },
  busy: { opacity: 0.5, pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(3) },
  title: { fontFamily: fontsOrvi.OrviBold, color: theme.orviTextBlack },
  icon: { width: ofWidth(4.27), height: ofWidth(4.27) },
  field: { flex: 1 },
  failure: { color: theme.redDark },
  linked: { color: theme.orviValidationGreen },
  account: { padding: ofWidth(4), borderRadius: ofWidth(3), backgroundColor: theme.orviBgGray },
});
