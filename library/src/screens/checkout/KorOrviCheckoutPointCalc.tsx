import { StyleSheet, View } from 'react-native';
import { KorOrviCheckoutSpendBanner } from '../../components/loyalty/KorOrviCheckoutSpendBanner';
import { Loaded } from '../../components/Loaded';
import { SmallButton } from '../../components/loyalty/SmallButton';
import { AlertText } from '../../components/notices/AlertText';
import { t } from '../../i18n';
import { inertWhen } from '../../platform/accessibility';
import { isRTL } from '../../platform/direction';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_13, BodyText_14, BodyText_15, InputText_14 } from '../../theme/text';
import { usePoints } from './usePoints';

type Points = ReturnType<typeof usePoints>;

/** The points on the cart, and the button that takes them off. */
function Applied({ applied, isBusy, failure, remove }: Points) {
  const number = <BodyText_14 style={styles.number}>{applied}</BodyText_14>;
  const word = <BodyText_14 style={styles.bold}>{t('points')}</BodyText_14>;
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <BodyText_14 testID="orvi_points_applied" style={[styles.text, styles.wide]}>
          {isRTL ? (
            <>
              {t('remove_text_1')} {number} {word}
            </>
          ) : (
            <>
              {number} {word} {t('have')} {t('been_successfully_redeeemded')}
            </>
          )}
        </BodyText_14>
        <SmallButton text={t('remove_btn')} isBusy={isBusy} onPress={remove} />
      </View>
      <AlertText text={failure} style={styles.error} />
    </View>
  );
}

/** The number of points to spend, filled in with the most that the order and the balance allow. */
function Calculator({ text, worth, error, failure, isBusy, isByCash, type, use }: Points) {
  const currency = useAppSelector(getMarketConfig)?.currency.en;
  return (
    <View style={styles.panel}>
      <BodyText_15 style={[styles.text, styles.title]}>{t('use_your_points')}</BodyText_15>
      <View {...inertWhen(isByCash)} style={[styles.form, isByCash && styles.closed]}>
        <View style={styles.row}>
          <InputText_14
            testID="orvi_points_input"
            aria-label={t('use_your_points')}
            aria-invalid={!!error}
            value={text}
            onChangeText={type}
            editable={!isBusy && !isByCash}
            placeholder="123456"
            placeholderTextColor={theme.orviTextInputPlaceholderText}
            inputMode="numeric"
            maxLength={10}
            returnKeyType="done"
            style={[styles.box, styles.input]}
          />
          <BodyText_15 style={styles.equals}>=</BodyText_15>
          <View style={styles.box}>
            <BodyText_14 testID="orvi_points_worth" style={[styles.input, !worth && styles.placeholder]}>
              {`${currency} ${worth || '123.000'}`}
            </BodyText_14>
          </View>
        </View>
        <AlertText text={error} style={styles.error} />
        <SmallButton text={t('use_points')} isBusy={isBusy} onPress={use} />
      </View>
      {isByCash && <BodyText_13 style={styles.note}>{t('orvi_noredeem_cod')}</BodyText_13>}
      <AlertText text={failure} style={styles.error} />
    </View>
  );
}

/** Pays a part of the order, or all, with the member's points. */
export function KorOrviCheckoutPointCalc() {
  const points = usePoints();
  return (
    <View style={styles.block}>
      <Loaded {...points.ratios} skeleton={<View style={styles.awaited} />}>
        {() =>
          points.canSpendPoints && (points.applied ? <Applied {...points} /> : <Calculator {...points} />)
        }
      </Loaded>
      <KorOrviCheckoutSpendBanner />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingBottom: GUTTER, backgroundColor: theme.white },
  awaited: { height: ofWidth(40.3) },
  panel: { gap: 12, padding: GUTTER },
  form: { gap: 12, alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 8 },
  text: { fontFamily: fontsOrvi.OrviLight, color: theme.orviTextBlack },
  wide: { flex: 1 },
  title: { textAlign: 'center' },
  bold: { fontFamily: fontsOrvi.OrviBold, color: theme.orviPurpleMedium },
  number: { fontFamily: fontsOrvi.OrviBoldNumber, color: theme.orviPurpleMedium },
  equals: { fontFamily: fontsOrvi.OrviBold, fontSize: fontResize(17), color: theme.orviPurpleMedium },
  box: {
    flex: 1,
    minWidth: 0,
    justifyContent: 'center',
    height: Math.max(44, ofWidth(10.26)),
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: theme.orviCheckoutTextInBG,
  },
  input: { fontFamily: fontsOrvi.OrviLightNumber, color: theme.orviCheckoutTextInText },
  placeholder: { color: theme.orviTextInputPlaceholderText },
  closed: { opacity: 0.5, pointerEvents: 'none' },
  note: { color: theme.orviGray },
  error: { color: theme.redDark },
});
