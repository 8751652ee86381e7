import type { ComponentProps, ReactElement } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { Icon } from '../../components/Icon';
import { suggestionLabel } from '../../domain/search/suggestions';
import type { BrandSection, BrandTerm } from '../../domain/shop/brands';
import { isRTL } from '../../platform/direction';
import { hidesKeyboardWhenDragged } from '../../platform/keyboard';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_14, BodyText_16B } from '../../theme/text';

interface Props {
  /** A section without a title has no header. */
  data: BrandSection[];
  onPress: (brand: BrandTerm) => void;
  /** Draws each name with capitals and an arrow. */
  isPopular?: boolean;
  empty?: ReactElement;
  refreshControl?: ComponentProps<typeof SectionList>['refreshControl'];
}

/** Brands, grouped by the letter under which they are listed. */
export const KorListItemFlatList = ({ data, onPress, isPopular, empty, refreshControl }: Props) => (
  <SectionList
    sections={data}
    keyExtractor={({ title }, index) => `${title} ${index}`}
    renderSectionHeader={({ section: { title } }) =>
      title ? (
        <BodyText_16B testID="brsd_korlistheader_text" role="heading" style={styles.header}>
          {title}
        </BodyText_16B>
      ) : null
    }
    renderItem={({ item: brand }) => (
      <Pressable role="link" onPress={() => onPress(brand)} style={styles.row}>
        <BodyText_14 style={styles.name}>
          {isPopular ? suggestionLabel(brand.title) : brand.title}
        </BodyText_14>
        {isPopular && <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.arrow} />}
      </Pressable>
    )}
    stickySectionHeadersEnabled
    initialNumToRender={20}
    keyboardShouldPersistTaps="handled"
    {...hidesKeyboardWhenDragged}
    showsVerticalScrollIndicator={false}
    refreshControl={refreshControl}
    ListEmptyComponent={empty}
  />
);

const styles = StyleSheet.create({
  header: {
    paddingHorizontal: GUTTER,
    paddingVertical: 8,
    color: theme.primary,
    backgroundColor: theme.light_blue,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: Math.max(ofWidth(10.67), 44),
    paddingHorizontal: GUTTER,
    borderBottomWidth: 1,
    borderColor: theme.light_blue,
    backgroundColor: theme.white,
  },
  name: { flexShrink: 1, color: theme.subheader },
  arrow: { width: ofWidth(4), height: ofWidth(4) },
});
