import { StyleSheet, View } from 'react-native';
import { fullNameOf } from '../../domain/account/customer';
import { leftToRight } from '../../domain/leftToRight';
import { groupedNumber } from '../../domain/validation';
import { t, textOf } from '../../i18n';
import { getCustomer } from '../../state/account';
import { useAppSelector } from '../../state/hooks';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_16, BodyText_24 } from '../../theme/text';
import { Figure, Points } from './Figure';
import { LoyaltyCard } from './LoyaltyCard';
import { cardColours } from './tierColours';
import type { Membership } from './useMembership';

/** The first letters of the first and of the last word of a name. */
function initialsOf(name: string) {
  const words = name.split(/\s+/);
  return [words[0], ...words.slice(1).slice(-1)].map((word) => word.charAt(0).toUpperCase()).join('');
}

/** A member's card with their name, tier and points. */
export function KorOrviMyAccountBannerPoints({ member, tier }: Pick<Membership, 'member' | 'tier'>) {
  const name = fullNameOf(useAppSelector(getCustomer));
  const { tkr_identifier_number: card = '', tkr_points, tkr_on_hold_points } = member;
  return (
    <LoyaltyCard colours={cardColours(tier)} style={styles.card}>
      {!!name && (
        <>
          <View aria-hidden style={styles.circle}>
            <BodyText_24 style={styles.initials}>{initialsOf(name)}</BodyText_24>
          </View>
          <BodyText_24 style={styles.name}>{name}</BodyText_24>
        </>
      )}
      <BodyText_16 style={styles.text}>{t('orvi_account_number')}</BodyText_16>
      <BodyText_16 style={styles.number}>{leftToRight(groupedNumber(card))}</BodyText_16>
      <View style={[styles.figures, styles.tier]}>
        <Figure label={t('orvi_status')}>{textOf(tier)}</Figure>
      </View>
      <View style={styles.figures}>
        <Points label={t('point_balance')} points={tkr_points} />
        <Points
          label={t('ponts_on_hold')}
          explanation={t('orvi_tooltip_text_my_orvi')}
          points={tkr_on_hold_points}
        />
      </View>
    </LoyaltyCard>
  );
}

const CIRCLE = ofWidth(22);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    borderWidth: 1,
    borderRadius: CIRCLE / 2,
    borderColor: theme.white,
  },
  initials: { fontFamily: fontsOrvi.OrviRegular, fontSize: fontResize(34), color: theme.white },
  name: { textAlign: 'center', fontFamily: fontsOrvi.OrviPTSansBold, color: theme.white },
  text: { fontFamily: fontsOrvi.OrviRegular, color: theme.white },
  number: { fontFamily: fontsOrvi.OrviRegularNumber, color: theme.white },
  figures: { alignSelf: 'stretch', flexDirection: 'row', gap: 12 },
  tier: { marginHorizontal: '25%' },
});
