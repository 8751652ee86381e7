import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { leftToRight } from '../../domain/leftToRight';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { ofWidth } from '../../theme/sizes';
import { KorValidatedTextInput } from './KorValidatedTextInput';
import { FieldTitle } from './TextField';

/** A mobile number of the shopper's market, with the dialling code in a box before it. */
export function MobileField({ title, mandatory, ...field }: ComponentProps<typeof KorValidatedTextInput>) {
  const market = useAppSelector(getMarketConfig);
  return (
    <View>
      <FieldTitle title={title} mandatory={mandatory} />
      <View style={styles.number}>
        <View style={styles.code}>
          <KorValidatedTextInput
            aria-label={title}
            value={market && leftToRight(market.countryCode)}
            editable={false}
          />
        </View>
        <View style={styles.mobile}>
          <KorValidatedTextInput
            testID="bsrd_kbml_login_mobile"
            type="mobile_no"
            aria-required={mandatory}
            {...field}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  number: { flexDirection: 'row', gap: ofWidth(2.5) },
  code: { width: '20%' },
  mobile: { flex: 1 },
});
