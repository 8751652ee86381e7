import { KorQuantityDropDown } from 'brisalde/components/forms/KorDropDown';
import { KorExpandText } from 'brisalde/components/KorExpandText';
import { Loaded } from 'brisalde/components/Loaded';
import { KorFeatureList } from 'brisalde/components/rows/KorFeatureList';
import { KorRowToggle } from 'brisalde/components/rows/KorRowToggle';
import { useLoad } from 'brisalde/components/useLoad';
import type { AppointmentType } from 'brisalde/domain/appointments/booking';
import type { AppointmentActivity } from 'brisalde/domain/appointments/records';
import { localDigits, t } from 'brisalde/i18n';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { findActivities, findPrograms } from 'brisalde/services/appointments/service';
import { getAppointment, updateAppointmentType } from 'brisalde/state/appointments';
import { useAppDispatch } from 'brisalde/state/hooks';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER } from 'brisalde/theme/sizes';
import { BodyText_13 } from 'brisalde/theme/text';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lookOf } from './programIcons';
import type { StepProps } from './step';
import { Heading, StepPage } from './StepPage';

const MOST_PEOPLE = 10;
const counts = () =>
  Array.from({ length: MOST_PEOPLE }, (_, index) => ({ value: index + 1, label: localDigits(index + 1) }));

const Nothing = () => <BodyText_13 style={styles.nothing}>{t('no_appointments_available')}</BodyText_13>;

interface ActivityProps {
  program: string;
  chosen?: AppointmentActivity;
  onChoose: (activity: AppointmentActivity) => void;
}

/** Chooses one of the activities of a programme. */
function Activities({ program, chosen, onChoose }: ActivityProps) {
  const activities = useLoad(() => findActivities(program));
  return (
    <Loaded {...activities} empty={<Nothing />}>
      {(all) => (
        <>
          <Heading text={t('select_appointment_type')} />
          <KorQuantityDropDown
            testID="brsd_appointment_activity"
            title={t('select_appointment_type')}
            data={all.map((activity) => ({ label: activity.name, value: activity }))}
            placeholder={chosen?.name ?? t('please_select')}
            onItemSelected={onChoose}
            dropDownStyle={styles.choice}
          />
          {chosen?.description && <KorExpandText message={chosen.description} />}
        </>
      )}
    </Loaded>
  );
}

/** The shopper chooses an activity, the number of people, and whether the appointment is also for themselves. */
export default function TypeStep({ next }: StepProps) {
  const dispatch = useAppDispatch();
  const programs = useLoad(findPrograms);
  const [choice, setChoice] = useState<Partial<AppointmentType>>(
    () => getAppointment().appointmentType ?? {},
  );
  const [hasChosen, setChosen] = useState(false);
  const { selectedProgram, selectedCategory, selectedPersonCount, isPersonStaus = true } = choice;

  function choose(change: Partial<AppointmentType>) {
    setChosen(true);
    setChoice({ ...choice, ...change });
  }

  const isComplete = !!selectedProgram && !!selectedCategory && !!selectedPersonCount;
  function proceed() {
    if (!isComplete) return;
    dispatch(
      updateAppointmentType({ selectedProgram, selectedCategory, selectedPersonCount, isPersonStaus }),
    );
    AnalyticsTracker.trackAppointmentProcess('Appointment Type', 'Appointment');
    next();
  }

  return (
    <StepPage
      isGrowing={hasChosen}
      button={{
        text: t('continue_button'),
        testID: 'EnglishLanguageButton',
        isActive: isComplete,
        disable: !isComplete,
        onPress: proceed,
      }}
    >
      <Heading text={t('select_appointment_category')} />
      <Loaded {...programs} empty={<Nothing />}>
        {(all) => (
          <KorFeatureList
            data={all.map((program) => ({ ...program, ...lookOf(program.id) }))}
            selectedIndex={all.findIndex(({ id }) => id === selectedProgram?.id)}
            onPressItem={(_, index) => {
              // Another programme has other activities.
              setChosen(true);
              setChoice({ selectedProgram: all[index], isPersonStaus });
            }}
          />
        )}
      </Loaded>
      {selectedProgram && (
        <Activities
          key={selectedProgram.id}
          program={selectedProgram.id}
          chosen={selectedCategory}
          onChoose={(activity) => choose({ selectedCategory: activity })}
        />
      )}
      {selectedCategory && (
        <>
          <Heading text={t('appointment_person_count')} />
          <KorQuantityDropDown
            testID="brsd_appointment_people"
            title={t('appointment_person_count')}
            data={counts()}
            placeholder={selectedPersonCount ? localDigits(selectedPersonCount) : t('please_select')}
            onItemSelected={(count) => choose({ selectedPersonCount: count })}
            dropDownStyle={styles.choice}
          />
        </>
      )}
      {!!selectedPersonCount && (
        <View style={styles.toggle}>
          <KorRowToggle
            isFromAppiontment
            label={t(
              selectedPersonCount === 1 ? 'is_appointment_for_you' : 'is_one_of_this_appointment_for_you',
            )}
            bioEnable={isPersonStaus}
            togglePress={(isOn) => choose({ isPersonStaus: isOn })}
          />
        </View>
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({
  choice: { width: '100%' },
  toggle: { marginHorizontal: -GUTTER },
  nothing: { color: theme.subheader },
});
