import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { ofWidth } from '../../theme/sizes';
import { KorOrviCountryCodePicker } from './KorOrviCountryCodePicker';
import { KorOrviInput } from './KorOrviInput';

type Props = ComponentProps<typeof KorOrviCountryCodePicker> & {
  field: ComponentProps<typeof KorOrviInput>;
};

/** A mobile number with its dialling code. */
export const OrviMobileField = ({ field, ...code }: Props) => (
  <View style={styles.row}>
    <KorOrviCountryCodePicker {...code} />
    <View style={styles.number}>
      <KorOrviInput type="mobile_no" title={t('mobile_radio')} market={code.country} {...field} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ofWidth(4) },
  number: { flex: 1 },
});
