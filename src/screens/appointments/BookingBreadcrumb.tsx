import type { BookingStep } from 'brisalde/domain/appointments/booking';
import { localDigits, t, type TextKey } from 'brisalde/i18n';
import { isRTL } from 'brisalde/platform/direction';
import { Pressable } from 'brisalde/platform/Pressable';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofWidth } from 'brisalde/theme/sizes';
import { BodyText_10, BodyText_13 } from 'brisalde/theme/text';
import { StyleSheet, View } from 'react-native';

const LABELS: Record<BookingStep, TextKey> = {
  type: 'appointment_type',
  store: 'find_a_store',
  time: 'pick_a_timeslot',
  login: 'login_guest',
  details: 'customer_details',
  confirmation: 'confirmation',
};

interface Props {
  steps: readonly BookingStep[];
  current: BookingStep;
  /** Returns to an earlier step. */
  onPress?: (step: BookingStep) => void;
}

/** The numbered steps of the booking, with the name of the current one. */
export function BookingBreadcrumb({ steps, current, onPress }: Props) {
  const place = steps.indexOf(current);
  return (
    <View style={styles.bar}>
      {steps.map((step, index) => {
        const isActive = index === place;
        const look = isActive ? styles.active : styles.other;
        return (
          <Pressable
            key={step}
            role="button"
            aria-label={isActive ? undefined : `${localDigits(index + 1)} ${t(LABELS[step])}`}
            aria-current={isActive ? 'step' : undefined}
            disabled={!onPress || index >= place}
            onPress={() => onPress?.(step)}
            style={[
              styles.crumb,
              look,
              index > 0 && styles.behindHead,
              isActive && styles.wide,
              { zIndex: steps.length - index },
            ]}
          >
            <View style={[styles.number, index < place && styles.done, isActive && styles.current]}>
              <BodyText_10 isBold style={index < place ? styles.doneText : styles.numberText}>
                {localDigits(index + 1)}
              </BodyText_10>
            </View>
            {isActive && (
              <BodyText_13
                isBold
                isFitted
                numberOfLines={1}
                testID="brsd_korcrumb_breadcrumtext_text"
                style={styles.label}
              >
                {t(LABELS[step])}
              </BodyText_13>
            )}
            {index < steps.length - 1 && (
              <View testID="brsd_korcrumb_borderArrow_image" style={[styles.head, look]} />
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const HEIGHT = ofWidth(10);
/** The side of the rotated square that forms the arrowhead of a step. Its diagonal is as high as the bar. */
const HEAD = HEIGHT / Math.SQRT2;
/** How far the arrowhead of a step reaches into the next step. */
const REACH = HEIGHT / 4;
const NUMBER = ofWidth(5);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: HEIGHT,
    marginVertical: ofWidth(3.2),
    marginHorizontal: ofWidth(4.27),
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: theme.crumbBorder,
    borderRadius: ofWidth(1.08),
  },
  crumb: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexGrow: 1 },
  behindHead: { paddingStart: REACH },
  wide: { flexShrink: 1, paddingEnd: ofWidth(1) },
  active: { backgroundColor: theme.crumbActive_BG },
  other: { backgroundColor: theme.crumbInactive_BG },
  /** Turned by 45 degrees and half as wide, so that two of its sides point to the next step. */
  head: {
    position: 'absolute',
    end: -HEAD / 2,
    width: HEAD,
    height: HEAD,
    borderTopWidth: 2,
    borderEndWidth: 2,
    borderColor: theme.crumbBorder,
    // Android draws this combination correctly only if the list also has a skew.
    transform: [{ scaleX: 0.5 }, { rotate: isRTL ? '-45deg' : '45deg' }, { skewX: '0deg' }],
  },
  number: {
    width: NUMBER,
    height: NUMBER,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
    borderRadius: NUMBER / 2,
    backgroundColor: theme.inActive_number_BG,
  },
  done: { backgroundColor: theme.crumbActive_BG },
  current: { backgroundColor: theme.active_number_bg },
  numberText: { color: theme.select_text },
  doneText: { color: theme.primary },
  label: { flexShrink: 1, zIndex: 1, marginStart: ofWidth(1.5), color: theme.primary },
});
