import { StyleSheet, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { firstValue, type CmsBlock } from '../../domain/content/blocks';
import { getDynamicImageHeight } from '../../domain/pictures';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth, PAGE_WIDTH } from '../../theme/sizes';
import { BodyText_12B, BodyText_13B, BodyText_24B } from '../../theme/text';
import { Icon } from '../Icon';
import { Picture } from '../Picture';

interface Props {
  data: CmsBlock;
  onPress: () => void;
  /** "I&A" on the magazine's own pages. */
  pageName?: string;
}

/** A magazine article with picture, title and summary. */
export function KorMagazine({ data, onPress, pageName }: Props) {
  const [picture] = data.field_banner;
  const title = firstValue(data.field_title);
  const summary = firstValue(data.field_sub_title);
  const isOfMagazine = pageName === 'I&A';
  const link = isOfMagazine ? summary : data.field_button_link[0]?.title;
  return (
    <Pressable role="link" onPress={onPress} style={styles.tile}>
      {picture?.url && (
        <Picture
          testID="brsd_kormagazine_image"
          url={picture.url}
          width={PAGE_WIDTH}
          height={getDynamicImageHeight(picture.height, picture.width, PAGE_WIDTH)}
        />
      )}
      <View style={styles.panel}>
        <BodyText_24B testID="brsd_kormagazine_name_text" style={styles.title}>
          {title}
        </BodyText_24B>
        {!isOfMagazine && (
          <BodyText_13B testID="brsd_kormagazine_desc_text" style={styles.summary}>
            {summary}
          </BodyText_13B>
        )}
        <View style={styles.link}>
          <BodyText_12B style={styles.linkText}>{link || t('read_more')}</BodyText_12B>
          <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.chevron} />
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { alignSelf: 'center', width: PAGE_WIDTH },
  panel: { gap: 8, padding: 16, backgroundColor: theme.white },
  title: { fontSize: ofHeight(2.5), textAlign: 'center', color: theme.primary },
  summary: { textAlign: 'center', color: theme.light_gray },
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  linkText: { color: theme.primary },
  chevron: { width: ofWidth(6), height: ofHeight(2) },
});
