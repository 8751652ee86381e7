import { StyleSheet, View } from 'react-native';
import { leftToRight } from '../../domain/leftToRight';
import type { PhoneCountry } from '../../domain/loyalty/phoneCountries';
import type { MarketCode } from '../../domain/markets';
import { i18n, t } from '../../i18n';
import { ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_14 } from '../../theme/text';
import { KorDropDown } from '../forms/KorDropDown';
import { orviField } from './KorOrviInput';

interface Props {
  country: PhoneCountry;
  /** The countries that the shopper can choose from. */
  countries?: PhoneCountry[];
  /** If not given, the dialling code is fixed. */
  onChange?: (market: MarketCode) => void;
}

/** The dialling code before a mobile number. */
export function KorOrviCountryCodePicker({ country, countries = [], onChange }: Props) {
  const code = leftToRight(country.countryCode);
  return (
    <View style={styles.field}>
      <BodyText_12 isFitted style={orviField.title}>
        {t('country_code')}
      </BodyText_12>
      {onChange && countries.length > 1 ? (
        <KorDropDown
          testID="brsd_korOrviCountryCodePicker"
          title={t('country_code')}
          data={countries.map(({ country, market }) => ({ label: country[i18n.locale], value: market }))}
          chosen={country.market}
          placeholder={code}
          onItemSelected={onChange}
          dropDownStyle={[orviField.box, styles.box]}
        />
      ) : (
        <View style={[orviField.box, styles.box, styles.fixed]}>
          <BodyText_14 style={orviField.text}>{code}</BodyText_14>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: ofWidth(23) },
  box: { width: '100%', minHeight: 0 },
  fixed: { justifyContent: 'center' },
});
