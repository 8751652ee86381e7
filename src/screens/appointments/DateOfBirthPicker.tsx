import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import calendarIcon from '../../../library/assets/images/calander/calender.png';
import { boxStyleFor, FieldFrame } from 'brisalde/components/forms/TextField';
import { Icon } from 'brisalde/components/Icon';
import { shownDay } from 'brisalde/domain/appointments/times';
import { i18n, t } from 'brisalde/i18n';
import { useIsInFront } from 'brisalde/navigation';
import { DayInput } from 'brisalde/platform/DayInput';
import { isRTL } from 'brisalde/platform/direction';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofWidth } from 'brisalde/theme/sizes';
import { BodyText_16 } from 'brisalde/theme/text';

interface Props extends Pick<ComponentProps<typeof FieldFrame>, 'error' | 'ref'> {
  label: string;
  /** "1990-03-05"; empty until it is chosen. */
  date: string;
  onDateChange: (date: string) => void;
}

export const DateOfBirthPicker = ({ label, date, onDateChange, error, ref }: Props) => (
  <FieldFrame ref={ref} title={label} mandatory error={error}>
    <View style={boxStyleFor(error !== undefined, !!date)}>
      <BodyText_16 testID="brsd_kordateofbirth_text" aria-hidden style={[styles.date, !date && styles.empty]}>
        {date ? shownDay(date) : isRTL ? 'YYYY/MM/DD' : 'DD/MM/YYYY'}
      </BodyText_16>
      <Icon source={calendarIcon} style={styles.icon} />
      {/* An iPhone's picker would stay in front of a page that opens after it. */}
      {useIsInFront() && (
        <DayInput
          testID="brsd_kordateofbirth_datepicker"
          aria-label={label}
          day={date}
          onChange={onDateChange}
          language={i18n.locale}
          confirmText={t('confirm')}
          cancelText={t('cancel')}
        />
      )}
    </View>
  </FieldFrame>
);

const styles = StyleSheet.create({
  date: { flex: 1, color: theme.subheader },
  empty: { color: theme.light_gray },
  icon: { width: ofWidth(6), height: ofWidth(6) },
});
