import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { IS_BROWSER } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { snapping } from '../../platform/snapping';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_14B, BodyText_16 } from '../../theme/text';
import { Sheet } from '../Sheet';
import type { Option } from './KorDropDown';

interface Props<Value> {
  title: string;
  options: Option<Value>[];
  /** The index of the selected option; -1 for a quantity above the highest option. The wheel then starts at the last one. */
  current: number;
  onChoose: (option: Option<Value>) => void;
  onClose: () => void;
}

/** The picker wheel of an iPhone. "Done" selects the row in the middle, and so does a press on that row. */
export function WheelSheet<Value>({ title, options, current, onChoose, onClose }: Props<Value>) {
  const wheel = useRef<ScrollView>(null);
  const [turned, setTurned] = useState(current < 0 ? options.length - 1 : current);
  /**
   * Whether the shopper turns the wheel. VoiceOver scrolls it, too, while the shopper moves to "Done": that selects nothing. In
   * browsers nobody else does, and a mouse turns it without a drag.
   */
  const isTurnedByHand = useRef(IS_BROWSER);
  // While the wheel is open, the basket may load: then a product can have fewer options, or none.
  const index = Math.min(turned, options.length - 1);
  const option = options.at(index);
  const turnTo = (place: number, animated: boolean) => wheel.current?.scrollTo({ y: place * ROW, animated });
  function press(place: number) {
    if (place === index) return onChoose(options[place]);
    isTurnedByHand.current = IS_BROWSER;
    setTurned(place);
    turnTo(place, true);
  }
  return (
    <Sheet title={title} onClose={onClose}>
      <Pressable role="button" onPress={() => (option ? onChoose(option) : onClose())} style={styles.done}>
        <BodyText_14B style={styles.doneText}>{t('done')}</BodyText_14B>
      </Pressable>
      <View>
        <View style={styles.middle} />
        <ScrollView
          ref={wheel}
          role="radiogroup"
          aria-label={title}
          showsVerticalScrollIndicator={false}
          snapToInterval={ROW}
          decelerationRate="fast"
          scrollEventThrottle={50}
          onLayout={() => turnTo(index, false)}
          onScrollBeginDrag={() => (isTurnedByHand.current = true)}
          onScroll={({ nativeEvent }) => {
            if (isTurnedByHand.current) setTurned(Math.max(Math.round(nativeEvent.contentOffset.y / ROW), 0));
          }}
          style={[styles.wheel, snapping.column]}
          contentContainerStyle={styles.rows}
        >
          {options.map(({ label }, place) => (
            <Pressable
              key={place}
              role="radio"
              aria-checked={place === index}
              onPress={() => press(place)}
              style={[styles.row, snapping.page]}
            >
              <BodyText_16 style={[styles.text, place === index && styles.chosen]}>{label}</BodyText_16>
            </Pressable>
          ))}
        </ScrollView>
      </View>
    </Sheet>
  );
}

const ROW = 40;
/** The number of rows visible above and below the one in the middle. */
const BESIDE = 2;

const styles = StyleSheet.create({
  done: {
    alignItems: 'flex-end',
    justifyContent: 'center',
    height: ROW,
    paddingHorizontal: GUTTER,
    backgroundColor: theme.light_blue,
  },
  doneText: { color: theme.primary },
  wheel: { height: ROW * (2 * BESIDE + 1) },
  rows: { paddingVertical: ROW * BESIDE },
  middle: {
    position: 'absolute',
    top: ROW * BESIDE,
    start: GUTTER,
    end: GUTTER,
    height: ROW,
    borderRadius: 8,
    backgroundColor: theme.selectionBox,
  },
  row: { alignItems: 'center', justifyContent: 'center', height: ROW },
  text: { color: theme.light_gray },
  chosen: { color: theme.primary },
});
