import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import type { BlockLink } from '../../domain/content/blocks';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12B } from '../../theme/text';
import { Icon } from '../Icon';
import { KorTopCategory } from './KorTopCategory';

const FIRST = 8;

interface Props {
  data: BlockLink[];
  onPress: (link?: string) => void;
}

/** The first links to categories, with a button that shows the others. */
export function TopCategories({ data, onPress }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.list}>
      <KorTopCategory data={isOpen ? data : data.slice(0, FIRST)} onPress={onPress} />
      {data.length > FIRST && (
        <Pressable
          role="button"
          aria-expanded={isOpen}
          hitSlop={8}
          onPress={() => setOpen(!isOpen)}
          style={styles.toggle}
        >
          <BodyText_12B style={styles.text}>{t(isOpen ? 'show_less' : 'show_more')}</BodyText_12B>
          <Icon
            source={chevronDownIcon}
            color={theme.primary}
            style={[styles.chevron, isOpen && styles.up]}
          />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4 },
  text: { color: theme.primary },
  chevron: { width: ofWidth(6), height: ofHeight(2) },
  up: { transform: [{ rotate: '180deg' }] },
});
