import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { descriptionOf, linesOf } from '../../domain/product/description';
import type { ProductDetail } from '../../domain/product/detail';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { Pressable } from '../../platform/Pressable';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_14, BodyText_14B } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { OptionalPressable } from '../../components/OptionalPressable';

type Flags = ProductDetail['flags'];

function Section({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <BodyText_14B role="heading" style={styles.title}>
        {title}
      </BodyText_14B>
      {children}
    </View>
  );
}

function NoReturn({ text, tooltip }: NonNullable<Flags['non_refundable']>) {
  return (
    <OptionalPressable
      role={tooltip ? 'button' : undefined}
      hitSlop={8}
      onPress={tooltip ? () => showAlert(tooltip) : undefined}
      style={styles.noReturn}
    >
      <Icon source={infoIcon} style={styles.info} />
      <BodyText_12 style={[styles.note, !!tooltip && styles.link]}>{text}</BodyText_12>
    </OptionalPressable>
  );
}

/** The first lines of the description, and the whole text on demand. */
export function KorProductDescription({ product }: { product: Pick<ProductDetail, 'attributes' | 'flags'> }) {
  const [isWhole, setWhole] = useState(false);
  const { description, beginning, sections } = descriptionOf(product);
  const { legal_notice, non_refundable } = product.flags;
  return (
    <View style={styles.block}>
      <Section title={t('product_description')}>
        <BodyText_14
          testID="ProductDescriptionText"
          numberOfLines={isWhole ? undefined : 3}
          style={styles.text}
        >
          {isWhole ? description : beginning}
        </BodyText_14>
        {!isWhole && (
          <Pressable role="button" hitSlop={12} onPress={() => setWhole(true)} style={styles.more}>
            <BodyText_14B style={[styles.title, styles.link]}>{t('read_more')}</BodyText_14B>
          </Pressable>
        )}
      </Section>
      {isWhole &&
        sections.map(({ key, text }) => (
          <Section key={key} title={t(key)}>
            <BodyText_14 style={styles.text}>{text}</BodyText_14>
          </Section>
        ))}
      {isWhole && legal_notice?.enabled && (
        <Section title={legal_notice.label}>
          {linesOf(legal_notice.summary ?? '').map((line) => (
            <BodyText_14 key={line} style={styles.text}>
              {line}
            </BodyText_14>
          ))}
        </Section>
      )}
      {non_refundable?.status && <NoReturn {...non_refundable} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: ofHeight(3), padding: GUTTER, backgroundColor: theme.white },
  section: { gap: 8 },
  title: { color: theme.primary },
  text: { lineHeight: fontResize(21), color: theme.subheader },
  more: { alignSelf: 'flex-start' },
  link: { textDecorationLine: 'underline' },
  noReturn: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  info: { width: ofWidth(5.4), height: ofWidth(5.4) },
  note: { flexShrink: 1, color: theme.light_gray },
});
