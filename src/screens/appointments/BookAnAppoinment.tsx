import { Boundary } from 'brisalde/components/Boundary';
import { lazyComponent } from 'brisalde/components/lazyComponent';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { KorLoader } from 'brisalde/components/notices/KorLoader';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import type { BookingStep } from 'brisalde/domain/appointments/booking';
import { t } from 'brisalde/i18n';
import { Wrapper } from 'brisalde/theme/text';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { BookingBreadcrumb } from './BookingBreadcrumb';
import type { StepProps } from './step';
import { useBooking } from './useBooking';

const loadStore = () => import('./StoreStep');
const loadTime = () => import('./TimeStep');
const loadLogin = () => import('./LoginStep');
const loadDetails = () => import('./DetailsStep');
const loadConfirmation = () => import('./ConfirmationStep');

/**
 * Loaded early, while one of the first steps is in front. If the code of a later step were missing after a new release, the
 * app would restart, and what the shopper has chosen would be lost.
 */
const FOLLOWING = [loadStore, loadTime, loadLogin, loadDetails, loadConfirmation];

const STEPS: Record<BookingStep, ComponentType<StepProps>> = {
  type: lazyComponent(() => import('./TypeStep'), { preload: FOLLOWING }),
  store: lazyComponent(loadStore, { preload: FOLLOWING }),
  time: lazyComponent(loadTime),
  login: lazyComponent(loadLogin),
  details: lazyComponent(loadDetails, { needs: [loadConfirmation] }),
  confirmation: lazyComponent(loadConfirmation),
};

/** Books an appointment in a store, or changes a booked one. */
export default function BookAnAppoinment() {
  const booking = useBooking();
  const { steps, step, isBooked } = booking;
  const Step = STEPS[step];
  return (
    <Wrapper>
      <View {...booking.touches} style={styles.page}>
        {!booking.isFullScreen && (
          <>
            <KorPrimaryHeader
              label={t('appointment')}
              back={!isBooked}
              onPress={booking.goBack}
              rightLabel={isBooked ? undefined : t('cancel')}
              onRightPress={booking.cancel}
            />
            <BookingBreadcrumb steps={steps} current={step} onPress={booking.returnTo} />
          </>
        )}
        {/* After 20 minutes without a touch the step is closed, and the booking starts again from the first one. */}
        {!booking.isExpired && (
          <Boundary key={step} fallback={<TryAgain />}>
            <Step {...booking.stepProps} />
          </Boundary>
        )}
        <KorLoader loading={booking.isBooking} isTransparent />
      </View>
    </Wrapper>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
