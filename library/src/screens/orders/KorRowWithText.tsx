import type { ReactNode } from 'react';
import { View } from 'react-native';
import { OptionalPressable } from '../../components/OptionalPressable';
import { alignEnd } from '../../platform/direction';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13 } from '../../theme/text';

interface Props {
  lefttext: string;
  /** Hidden if empty. */
  righttext?: string | number;
  /** Drawn in place of `righttext`, which screen readers then read as its name. */
  image?: ReactNode;
  /** Makes `righttext` a button, which can't be pressed while `isBusy` is set. */
  onPress?: () => void;
  isBusy?: boolean;
  rowID?: string;
  nameID?: string;
  valueID?: string;
}

/** A row with a label at its start and a value at its end. */
export function KorRowWithText({
  lefttext,
  righttext,
  image,
  onPress,
  isBusy,
  rowID,
  nameID = `brsd_RowWithText_${lefttext}`,
  valueID = `brsd_RowWithText_${righttext}`,
}: Props) {
  return (
    <View testID={rowID} style={styles.row}>
      <BodyText_13 testID={nameID} style={styles.name}>
        {lefttext}
      </BodyText_13>
      {image ? (
        <View accessible role="img" aria-label={`${righttext}`} testID={valueID}>
          {image}
        </View>
      ) : (
        righttext !== undefined &&
        righttext !== '' && (
          <OptionalPressable
            role={onPress && 'button'}
            aria-busy={isBusy}
            hitSlop={12}
            onPress={onPress && (() => !isBusy && onPress())}
            style={styles.end}
          >
            <BodyText_13
              testID={valueID}
              numberOfLines={4}
              style={[styles.value, !!onPress && styles.link, isBusy && styles.busy]}
            >
              {righttext}
            </BodyText_13>
          </OptionalPressable>
        )
      )}
    </View>
  );
}

const styles = styleSet('OrderCardStyle', {
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GUTTER,
    minHeight: ofHeight(6),
    paddingVertical: 10,
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  name: { flexShrink: 0, maxWidth: '60%', color: theme.primary },
  end: { flexShrink: 1 },
  value: { textAlign: alignEnd, color: theme.light_gray },
  link: { color: theme.primary, textDecorationLine: 'underline' },
  busy: { opacity: 0.4 },
});
