import { StyleSheet, View } from 'react-native';
import { ScrollRow } from '../../components/ScrollRow';
import type { Transaction } from '../../domain/loyalty/transactions';
import { t, type TextKey } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { numberedDay } from '../../services/dates';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';

function amountOf({ total_value = '', currency_code = '' }: Transaction) {
  const parts = [currency_code, total_value];
  return (isRTL ? parts.reverse() : parts).join(' ').trim();
}

/** The back end's codes for the channels. */
const CHANNELS: Partial<Record<string, TextKey>> = { K: 'online', V: 'inStore' };

function channelOf({ channel = '' }: Transaction) {
  const name = CHANNELS[channel];
  return name ? t(name) : channel;
}

interface Column {
  title: () => string;
  width: number;
  value: (transaction: Transaction) => string | undefined;
}

const COLUMNS: Column[] = [
  { title: () => t('orvi_brand'), width: 45, value: ({ location_name }) => location_name },
  { title: () => t('order_no'), width: 48, value: ({ trn_no }) => trn_no },
  { title: () => t('orvi_Date_text'), width: 35, value: ({ date }) => date && numberedDay(date) },
  { title: () => t('orvi_Order_total'), width: 35, value: amountOf },
  { title: () => `${t('online')} / ${t('inStore')}`, width: 45, value: channelOf },
  { title: () => t('orvi_pts'), width: 35, value: ({ points }) => points },
  {
    title: () => t('orvi_reward_status'),
    width: 30,
    value: ({ points_balances: [balance] }) => balance?.status_name,
  },
];

/** A table of transactions, wider than the screen. */
export const KorOrviMyAccountRewardList = ({ data }: { data: Transaction[] }) => (
  <ScrollRow showsHorizontalScrollIndicator tabIndex={0}>
    <View role="table">
      <View role="row" style={[styles.row, styles.heading]}>
        {COLUMNS.map(({ title, width }, column) => (
          <View key={column} role="columnheader" style={{ width: ofWidth(width) }}>
            <BodyText_16 isFitted style={styles.title}>
              {title()}
            </BodyText_16>
          </View>
        ))}
      </View>
      {data.map((transaction, index) => (
        <View key={index} role="row" style={[styles.row, index % 2 === 1 && styles.shaded]}>
          {COLUMNS.map(({ width, value }, column) => (
            <View key={column} role="cell" style={{ width: ofWidth(width) }}>
              <BodyText_16 style={styles.value}>{value(transaction)}</BodyText_16>
            </View>
          ))}
        </View>
      ))}
    </View>
  </ScrollRow>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: ofWidth(4), paddingHorizontal: GUTTER },
  heading: { borderBottomWidth: 0.7, borderBottomColor: theme.orviGray },
  shaded: { backgroundColor: theme.orviLightGray },
  title: { paddingEnd: 8, fontFamily: fontsOrvi.OrviPTSansBold, color: theme.orviLightBlack },
  value: { paddingEnd: 8, fontFamily: fontsOrvi.OrviLightNumber, color: theme.orviLightBlack },
});
