import { dayOf } from '../domain/appointments/times';
import type { DayInputProps } from './DayInput';

/** The browser's own date field, which is transparent: the view below it shows the day in the app's format. */
export const DayInput = ({ day, onChange, language, testID, 'aria-label': label }: DayInputProps) => (
  <input
    type="date"
    data-testid={testID}
    aria-label={label}
    lang={language}
    value={day}
    max={dayOf(new Date())}
    onChange={({ target }) => onChange(target.value)}
    // Safari before version 16 lacks `showPicker`, and shows the days without it.
    onClick={({ currentTarget }) => currentTarget.showPicker?.()}
    style={{ position: 'absolute', inset: 0, width: '100%', opacity: 0, cursor: 'pointer' }}
  />
);
