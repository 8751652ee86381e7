import type { BookedAppointment } from 'brisalde/domain/appointments/booked';
import type { BookingStep } from 'brisalde/domain/appointments/booking';
import type { useBookingLogin } from './useBookingLogin';

/** The props of each step. What the shopper has chosen so far is in `getAppointment`. */
export interface StepProps {
  /** Opens the following step. */
  next: () => void;
  /** Returns to the step where something was chosen. */
  open: (step: BookingStep) => void;
  /** The booked appointment that the shopper changes; undefined for a new one. */
  edited?: BookedAppointment;
  /** Books the appointment and opens the confirmation. A failure is shown. */
  book: () => Promise<void>;
  /** The forms with which a guest signs in or registers. */
  login: ReturnType<typeof useBookingLogin>;
  /** Hides the header and the breadcrumb. */
  setFullScreen: (isFull: boolean) => void;
}
