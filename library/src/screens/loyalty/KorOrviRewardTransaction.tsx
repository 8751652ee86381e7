import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { api_environments } from '../../api/environments';
import { KorDropDown, type Option } from '../../components/forms/KorDropDown';
import { Loaded } from '../../components/Loaded';
import { useDictionary } from '../../components/loyalty/useDictionary';
import { useLoad } from '../../components/useLoad';
import { hostOf } from '../../domain/links/outsideLinks';
import { monthBefore } from '../../domain/loyalty/periods';
import { t } from '../../i18n';
import { findTransactions, type TransactionFilter } from '../../services/loyalty/transactions';
import { monthText } from '../../services/dates';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';
import { KorOrviMyAccountRewardList } from './KorOrviMyAccountRewardList';
import { KorOrviNewLaunchBanner } from './KorOrviNewLaunchBanner';

const ALL = 'all';

/** The current month and the eleven before it. */
function periods() {
  const today = new Date();
  return Array.from({ length: 12 }, (_, months) => {
    const { year, month, ...days } = monthBefore(today, months);
    return { label: monthText(year, month), value: days };
  });
}

const channels = (): Option<TransactionFilter['channel']>[] => [
  { label: t('all_transactions'), value: ALL },
  { label: t('online'), value: 'K' },
  { label: t('inStore'), value: 'V' },
];

function useBrands(): Option<string>[] {
  const brands = (useDictionary('TKR_BRANDS') ?? []).map(({ code, value }) => ({
    label: `${value}`,
    value: code,
  }));
  return brands.some(({ value }) => value === ALL)
    ? brands
    : [{ label: t('all_brands'), value: ALL }, ...brands];
}

function Transactions({ filter }: { filter: TransactionFilter }) {
  const load = useLoad(() => findTransactions(filter));
  const nothing = t('no_orvi_activity', { site: hostOf(api_environments.orvi) });
  return (
    <Loaded {...load} empty={<BodyText_16 style={styles.empty}>{nothing}</BodyText_16>}>
      {(transactions) => <KorOrviMyAccountRewardList data={transactions} />}
    </Loaded>
  );
}

/** The member's transactions of one month, by channel and partner brand. */
export function KorOrviRewardTransaction() {
  const [months] = useState(periods);
  const [filter, setFilter] = useState<TransactionFilter>({
    ...months[0].value,
    channel: ALL,
    partnerCode: ALL,
  });
  const brands = useBrands();
  const choose = (choice: Partial<TransactionFilter>) => setFilter({ ...filter, ...choice });
  const labelIn = <Value,>(options: Option<Value>[], isChosen: (value: Value) => boolean) =>
    options.find(({ value }) => isChosen(value))?.label ?? '';
  return (
    <>
      <View style={styles.filters}>
        <KorDropDown
          title={t('orvi_Date_text')}
          data={months}
          placeholder={labelIn(months, ({ fromDate }) => fromDate === filter.fromDate)}
          onItemSelected={choose}
          dropDownStyle={styles.filter}
        />
        <KorDropDown
          title={`${t('online')} / ${t('inStore')}`}
          data={channels()}
          placeholder={labelIn(channels(), (channel) => channel === filter.channel)}
          onItemSelected={(channel) => choose({ channel })}
          dropDownStyle={styles.filter}
        />
        <KorDropDown
          title={t('orvi_brand')}
          data={brands}
          placeholder={labelIn(brands, (code) => code === filter.partnerCode)}
          onItemSelected={(partnerCode) => choose({ partnerCode })}
          dropDownStyle={styles.filter}
        />
      </View>
      <Transactions key={Object.values(filter).join()} filter={filter} />
      <KorOrviNewLaunchBanner />
    </>
  );
}

const styles = StyleSheet.create({
  filters: { alignItems: 'center', gap: 16, marginBottom: 16 },
  filter: { width: ofWidth(70), borderRadius: 24 },
  empty: {
    padding: GUTTER,
    fontFamily: fontsOrvi.OrviPTSansBold,
    color: theme.orviLightBlack,
  },
});
