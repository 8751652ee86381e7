import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { KorValidatedTextInput } from './KorValidatedTextInput';

/** A mobile number of the shopper's market, whose dialling code stands before it: from left to right, also in Arabic. */
export function MobileField({ title, ...field }: ComponentProps<typeof KorValidatedTextInput>) {
  const market = useAppSelector(getMarketConfig);
  return (
    <View>
      <BodyText_13 style={styles.title}>{title}</BodyText_13>
      <View style={styles.number}>
        <View style={styles.code}>
          <KorValidatedTextInput
            aria-label={title}
            value={market && `\u200e${market.countryCode}`}
            editable={false}
          />
        </View>
        <View style={styles.mobile}>
          <KorValidatedTextInput
            testID="bsrd_kbml_login_mobile"
            type="mobile_no"
            maxLength={market?.mobileNumLength}
            {...field}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: ofHeight(1.1), color: theme.primary },
  number: { flexDirection: 'row', gap: ofWidth(2.5) },
  code: { width: '20%' },
  mobile: { flex: 1 },
});
