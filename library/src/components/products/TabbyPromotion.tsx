import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TABBY_PROMOTION } from '../../api/payments';
import { TABBY_PARTS, takesTabby } from '../../domain/tabby';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { WebPage } from '../../platform/webView';
import { priceText } from '../../services/money';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_13, BodyText_13B } from '../../theme/text';
import { Sheet } from '../Sheet';

/** Offers to pay a product in parts, where the provider takes its price. A press shows the provider's terms. */
export function TabbyPromotion({ price }: { price: number }) {
  const market = useAppSelector(getMarketConfig);
  const [isOpen, setOpen] = useState(false);
  if (!market?.features?.tabby || !takesTabby(price, market.tabbyThreshold)) return null;
  return (
    <>
      <Pressable role="button" onPress={() => setOpen(true)} style={styles.offer}>
        <BodyText_13 style={styles.text}>
          {t('tabby_snippet')} <BodyText_13B>{priceText(price / TABBY_PARTS)}</BodyText_13B>
          {'. '}
          <BodyText_13 style={styles.link}>{t('learn_more')}</BodyText_13>
        </BodyText_13>
        <BodyText_13B style={styles.name}>tabby</BodyText_13B>
      </Pressable>
      {isOpen && (
        <Sheet isTall title={t('tabby_title')} onClose={() => setOpen(false)}>
          <WebPage url={TABBY_PROMOTION(price)} onLoad={() => undefined} style={styles.page} />
        </Sheet>
      )}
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
  text: { flex: 1, color: '#1d1d1b' },
  link: { textDecorationLine: 'underline', color: '#1d1d1b' },
  name: { paddingVertical: 4, paddingHorizontal: 10, borderRadius: 14, backgroundColor: '#3bffc1' },
  page: { flex: 1, width: ofWidth(100) },
});
