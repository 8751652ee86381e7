import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import tickIcon from '../../../assets/images/tick/tick.png';
import { Icon } from '../../components/Icon';
import { Tooltip } from '../../components/Tooltip';
import { t, type TextKey } from '../../i18n';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_14, BodyText_16, BodyText_24 } from '../../theme/text';

const TIERS = [
  { name: 'spark', colour: theme.orviPink, dash: theme.orviPinkNew },
  { name: 'glow', colour: theme.orviLightBlue, dash: theme.orviLightBlue },
  { name: 'elite', colour: theme.orviPurpleMedium, dash: theme.orviPurpleMedium },
] as const satisfies { name: TextKey; colour: string; dash: string }[];

interface Benefit {
  name: TextKey;
  explained?: TextKey;
  /** What each tier gets: a figure, or whether it has the benefit. */
  tiers: (string | boolean)[];
}

const ALL = [true, true, true];

/** The benefits are the same in every market. */
const BENEFITS: Benefit[] = [
  { name: 'reward_collect_point', explained: 'collect_points_tooltip', tiers: ['1', '1.5', '2'] },
  { name: 'reward_personalised_offer', tiers: ALL },
  { name: 'reward_bonus_points', tiers: ALL },
  { name: 'reward_spend_point', explained: 'spend_points_tooltip', tiers: ALL },
  { name: 'reward_exclusive_reward', tiers: ALL },
  { name: 'reward_join_friend', explained: 'join_friends_tooltip', tiers: ALL },
  { name: 'reward_earn_faster', tiers: [false, true, true] },
  { name: 'reward_exclusive_prev', tiers: [false, true, true] },
  { name: 'reward_exclusive_access', explained: 'exclusive_access_tooltip', tiers: [false, false, true] },
];

function TierCell({ tier, value }: { tier: (typeof TIERS)[number]; value: string | boolean }) {
  if (typeof value === 'string') {
    return <BodyText_16 style={[styles.figure, { color: tier.colour }]}>{value}</BodyText_16>;
  }
  return (
    <View accessible role="img" aria-label={`${t(tier.name)}: ${t(value ? 'yesbv' : 'nobv')}`}>
      {value ? (
        <Icon source={tickIcon} color={tier.colour} style={styles.tick} />
      ) : (
        <BodyText_14 aria-hidden style={{ color: tier.dash }}>
          -
        </BodyText_14>
      )}
    </View>
  );
}

const Explanation = ({ about, text }: { about: string; text: string }) => (
  <Tooltip aria-label={about} text={text}>
    <Icon source={infoIcon} color={theme.orviPurpleMedium} style={styles.info} />
  </Tooltip>
);

/** The tiers of the loyalty programme, and what each of them offers. */
export const KorOrviTierBenefits = () => (
  <View>
    <View style={styles.introduction}>
      <BodyText_24 role="heading" style={styles.title}>
        {t('yourorvi')} <BodyText_24 style={[styles.title, styles.second]}>{t('yourbenefits')}</BodyText_24>
      </BodyText_24>
      <Explanation about={t('yourbenefits')} text={t('orvi_member_collects_points')} />
    </View>
    <View style={styles.row}>
      <View style={styles.benefit} />
      {TIERS.map(({ name, colour }) => (
        <View key={name} style={styles.tier}>
          <BodyText_16 isFitted style={[styles.tierName, { color: colour }]}>
            {t(name)}
          </BodyText_16>
        </View>
      ))}
    </View>
    {BENEFITS.map(({ name, explained, tiers }, index) => (
      <View key={name} style={[styles.row, index % 2 === 0 && styles.shaded]}>
        <View style={styles.benefit}>
          <BodyText_14 style={styles.name}>{t(name)}</BodyText_14>
          {explained && <Explanation about={t(name)} text={t(explained)} />}
        </View>
        {TIERS.map((tier, place) => (
          <View key={tier.name} style={styles.tier}>
            <TierCell tier={tier} value={tiers[place]} />
          </View>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  introduction: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    marginHorizontal: GUTTER,
    paddingVertical: 12,
    borderBottomWidth: 0.5,
    borderBottomColor: theme.orviGray,
  },
  title: { flexShrink: 1, fontFamily: fontsOrvi.OrviPTSansBold, color: theme.orviDarkBlue },
  second: { color: theme.orviPink },
  info: { width: ofWidth(4.27), height: ofWidth(4.27) },
  row: { flexDirection: 'row', minHeight: 48, paddingHorizontal: GUTTER },
  shaded: { backgroundColor: theme.orviLightGray },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 5, width: '40%' },
  name: { flexShrink: 1, fontFamily: fontsOrvi.OrviRegular, color: theme.orviLightBlack },
  tier: { alignItems: 'center', justifyContent: 'center', width: '20%' },
  tierName: { fontFamily: fontsOrvi.OrviPTSansBold },
  figure: { fontFamily: fontsOrvi.OrviPTSansBoldNumber, fontSize: fontResize(16) },
  tick: { width: ofWidth(5), height: ofWidth(5) },
});
