import { Icon } from '../../components/Icon';
import { MARKET_CODES, type MarketListItem } from '../../domain/markets';
import type { Language } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_16 } from '../../theme/text';
import { StyleSheet, View } from 'react-native';
import tickIcon from '../../../assets/images/tick/tick.png';

interface Props {
  markets: MarketListItem[];
  chosen?: MarketListItem;
  language: Language;
  onChoose: (market: MarketListItem) => void;
}

/** The list of markets. Markets that are not open yet, or that this version doesn't know, are shown in grey. */
export function KorCountryListRadioSelector({ markets, chosen, language, onChoose }: Props) {
  return (
    <View role="radiogroup" style={styles.list}>
      {markets.map((market, index) => {
        const { code, marketName, isEnabled } = market;
        if (code === 'admin' && !isEnabled) return null;
        const isOpen = isEnabled && MARKET_CODES.some((known) => known === code);
        const isChosen = isOpen && market === chosen;
        const face = isChosen ? styles.chosen : isOpen ? styles.open : styles.coming;
        return (
          <Pressable
            key={code}
            testID={`brsd_korcountrylistradioselector_image_tick_${index}`}
            role="radio"
            aria-checked={isChosen}
            disabled={!isOpen}
            onPress={() => onChoose(market)}
            style={({ pressed }) => [styles.row, index > 0 && styles.rule, pressed && styles.pressed]}
          >
            <BodyText_16 style={face}>{marketName[language]}</BodyText_16>
            {isChosen && <Icon source={tickIcon} style={styles.tick} />}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { borderRadius: 8, backgroundColor: theme.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  rule: { borderTopWidth: 1, borderColor: theme.light_blue },
  pressed: { backgroundColor: theme.light_blue },
  chosen: { color: theme.primary },
  open: { color: theme.subheader },
  coming: { color: theme.UpcomingCountry },
  tick: { width: 20, height: 20 },
});
