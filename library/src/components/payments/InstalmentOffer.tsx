import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '../../i18n';
import { fontScale } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { priceText } from '../../services/money';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_10, BodyText_12, BodyText_13, BodyText_13B } from '../../theme/text';
import { ProviderTerms } from './ProviderTerms';

interface Props {
  provider: string;
  colour: string;
  /** The text before the amount of one part. */
  text: string;
  price: number;
  parts: number;
  title: string;
  /** The address of the provider's own terms. */
  terms: string;
  /** For two offers side by side. */
  isSmall?: boolean;
}

/** The length of "AED 999.00". If a price is longer, its parts don't fit beside the provider's name in the larger text. */
const SHORT_PRICE_LENGTH = 10;

/** Offers to pay in equal parts. A press shows the provider's terms. */
export function InstalmentOffer({ provider, colour, text, price, parts, title, terms, isSmall }: Props) {
  const [isOpen, setOpen] = useState(false);
  const part = priceText(price / parts);
  // Depends on the full price, not on the part, so that two offers side by side have texts of the same size.
  const SmallText = priceText(price).length > SHORT_PRICE_LENGTH ? BodyText_10 : BodyText_12;
  const name = <BodyText_13B style={[styles.name, { backgroundColor: colour }]}>{provider}</BodyText_13B>;
  return (
    <>
      <Pressable role="button" onPress={() => setOpen(true)} style={[styles.offer, isSmall && styles.small]}>
        {isSmall && name}
        {isSmall ? (
          <SmallText isFitted style={styles.text}>
            {parts} × {part}
          </SmallText>
        ) : (
          <BodyText_13 style={styles.text}>
            {text} <BodyText_13B>{part}</BodyText_13B>
            {'. '}
            <BodyText_13 style={styles.link}>{t('learn_more')}</BodyText_13>
          </BodyText_13>
        )}
        {!isSmall && name}
      </Pressable>
      {isOpen && <ProviderTerms title={title} url={terms} onClose={() => setOpen(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: theme.price_border,
    backgroundColor: theme.white,
  },
  // If the shopper has enlarged all texts, each offer gets a row of its own.
  small: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: fontScale > 1 ? '100%' : 140,
    gap: 6,
    minHeight: 44,
    padding: 6,
  },
  text: { flex: 1, minWidth: 0, color: theme.instalments },
  link: { textDecorationLine: 'underline', color: theme.instalments },
  name: { paddingVertical: 4, paddingHorizontal: 10, borderRadius: 14 },
});
