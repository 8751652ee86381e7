import { useState } from 'react';
import { View } from 'react-native';
import { ScrollRow } from '../../components/ScrollRow';
import type { FacetOption } from '../../domain/listing/facets';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12, BodyText_13, BodyText_18, BodyText_20 } from '../../theme/text';
import { SizeFitModal, useSizeGuide } from './SizeFitModal';

/** Only lists of lingerie show these texts, so they aren't in the dictionaries, which load when the app starts. */
const texts = isRTL
  ? {
      title: 'تسوقي حمالات الصدر حسب المقاس',
      bands: 'حمالات الصدر حسب مقاس الصدر والكوب',
      letters: 'حمالات الصدر حسب الحرف',
      guide: 'دليل المقاسات',
    }
  : {
      title: 'SHOP BRAS BY SIZE',
      bands: 'BRAS BY BAND AND CUP',
      letters: 'BRAS BY LETTER',
      guide: 'Size guide',
    };

const bandOf = ({ label }: FacetOption) => /^[\d.]*/.exec(label)![0];

interface SizesProps {
  title: string;
  sizes: FacetOption[];
  selected: string[];
  onPress: (size: FacetOption) => void;
}

/** The sizes of one kind. The band of a size is written larger than its cup. */
const Sizes = ({ title, sizes, selected, onPress }: SizesProps) => (
  <>
    <BodyText_12 style={styles.SubTitleStyle}>{title}</BodyText_12>
    <ScrollRow contentContainerStyle={styles.BandCupSizeContainer}>
      {sizes.map((size, index) => {
        const band = bandOf(size);
        const isSelected = selected.includes(size.key);
        const colour = isSelected && styles.selectedText;
        return (
          <Pressable
            key={size.key}
            role="checkbox"
            aria-checked={isSelected}
            onPress={() => onPress(size)}
            style={[
              styles.BandCupSizeItemContainer,
              index > 0 && band !== bandOf(sizes[index - 1]) && styles.newBand,
              isSelected && styles.selectedItem,
            ]}
          >
            <BodyText_18 style={[styles.BandSizeDigitStyle, colour]}>
              {band || size.label}
              {band && (
                <BodyText_13 style={[styles.BandSizeAlphabetStyle, colour]}>
                  {size.label.slice(band.length)}
                </BodyText_13>
              )}
            </BodyText_18>
          </Pressable>
        );
      })}
    </ScrollRow>
  </>
);

interface Props {
  /** The options of the list's size filter: sizes with band and cup, such as 34B, and letters. */
  sizes: FacetOption[];
  selected: string[];
  /** Receives the new selection, with at most one size of the pressed kind, and the size that was added. */
  onGuidePress: (selected: string[], added?: FacetOption) => void;
}

/** Narrows a list of bras to a size with band and cup, and to a letter. */
export function ProductGuide({ sizes, selected, onGuidePress }: Props) {
  const [isOpen, setOpen] = useState(false);
  const guide = useSizeGuide();
  const bandSizes = sizes.filter(bandOf);
  const letterSizes = sizes.filter((size) => !bandOf(size));

  const choose = (kind: FacetOption[]) => (size: FacetOption) => {
    const others = selected.filter((key) => !kind.some((each) => each.key === key));
    if (selected.includes(size.key)) onGuidePress(others);
    else onGuidePress([...others, size.key], size);
  };
  return (
    <View style={styles.ProductGuideContainer}>
      <BodyText_20 role="heading" style={styles.TitleStyle}>
        {texts.title}
      </BodyText_20>
      <Sizes title={texts.bands} sizes={bandSizes} selected={selected} onPress={choose(bandSizes)} />
      <Sizes title={texts.letters} sizes={letterSizes} selected={selected} onPress={choose(letterSizes)} />
      <Pressable role="button" hitSlop={8} onPress={() => setOpen(true)} style={styles.link}>
        <BodyText_13 style={styles.SizeGuideButton}>{texts.guide}</BodyText_13>
      </Pressable>
      {isOpen && <SizeFitModal guide={guide} onClose={() => setOpen(false)} />}
    </View>
  );
}

const styles = styleSet('ProductGuideStyles', {
  ProductGuideContainer: { paddingVertical: 12 },
  TitleStyle: { paddingHorizontal: GUTTER, color: theme.primary },
  SubTitleStyle: { marginTop: 12, paddingHorizontal: GUTTER, color: theme.subheader },
  BandCupSizeContainer: { gap: 6, paddingHorizontal: GUTTER, paddingVertical: 8 },
  BandCupSizeItemContainer: {
    alignItems: 'center',
    minWidth: ofWidth(12),
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: theme.btn_brd,
    borderRadius: 4,
    backgroundColor: theme.white,
  },
  newBand: { marginStart: 8 },
  selectedItem: { borderColor: theme.primary, backgroundColor: theme.primary },
  BandSizeDigitStyle: { color: theme.primary },
  BandSizeAlphabetStyle: { color: theme.primary },
  selectedText: { color: theme.white },
  link: { alignSelf: 'flex-start', marginHorizontal: GUTTER, paddingVertical: 8 },
  SizeGuideButton: { textDecorationLine: 'underline', color: theme.primary },
});
