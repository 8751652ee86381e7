import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CustomerAddress } from '../../domain/account/customer';
import { addressLine } from '../../domain/addresses/form';
import { formatMobNumber } from '../../domain/phoneNumbers';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { getPlaces } from '../../state/addresses';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13 } from '../../theme/text';
import { KorTitleText } from '../headers/KorTitleText';

interface Props {
  headingTitle?: string;
  name?: string;
  address: CustomerAddress;
  /** Called to choose another address. */
  onChange?: () => void;
  /** Shown below the address. */
  children?: ReactNode;
  testID?: string;
}

interface PanelProps {
  head?: ReactNode;
  /** The name and the lines of the address. */
  lines: (string | undefined)[];
  /** The text of a link in the corner, which changes the details. */
  link?: string;
  onPressLink?: () => void;
  children?: ReactNode;
  testID?: string;
}

const IDENTIFIERS = ['brsd_kordeliveryinfo_lefttext', 'brsd_kordeliveryinfo_infotext'];

export const DetailsPanel = ({ head, lines, link, onPressLink, children, testID }: PanelProps) => (
  <View testID={testID} style={styles.block}>
    {head}
    {lines.map(
      (line, index) =>
        !!line && (
          <BodyText_13
            key={index}
            testID={IDENTIFIERS[index]}
            style={[styles.text, !index && !head && onPressLink && styles.besideLink]}
          >
            {line}
          </BodyText_13>
        ),
    )}
    {onPressLink && (
      <Pressable role="button" hitSlop={16} onPress={onPressLink} style={styles.change}>
        <BodyText_13 testID="brsd_kordeliveryinfo_righttext" style={styles.link}>
          {link}
        </BodyText_13>
      </Pressable>
    )}
    {children}
  </View>
);

/** A delivery or billing address with name and phone number. */
export function KorDeliveryInfo({ headingTitle, name, address, onChange, children, testID }: Props) {
  const places = useAppSelector(getPlaces);
  const code = useAppSelector(getMarketConfig)?.countryCode ?? '';
  return (
    <DetailsPanel
      testID={testID}
      head={!!headingTitle && <KorTitleText label={headingTitle} />}
      lines={[name, addressLine(address, places), formatMobNumber(code, address.telephone)]}
      link={t('change')}
      onPressLink={onChange}
    >
      {children}
    </DetailsPanel>
  );
}

const LINE = Math.max(20, ofHeight(2.5));

const styles = styleSet('KorDeliveryInfoStyle', {
  block: { gap: 6, padding: GUTTER, backgroundColor: theme.white },
  change: { position: 'absolute', top: GUTTER, end: GUTTER, zIndex: 1 },
  link: { lineHeight: LINE, color: theme.primary, textDecorationLine: 'underline' },
  text: { lineHeight: LINE, color: theme.subheader },
  besideLink: { marginEnd: ofWidth(16) },
});
