import { FootButton } from 'brisalde/components/buttons/FootButton';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { Loaded, useRefreshControl } from 'brisalde/components/Loaded';
import { FailureNotice } from 'brisalde/components/notices/FailureNotice';
import { KorLoader } from 'brisalde/components/notices/KorLoader';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { t } from 'brisalde/i18n';
import { IS_IOS } from 'brisalde/platform/device';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight } from 'brisalde/theme/sizes';
import { BodyText_14, Wrapper } from 'brisalde/theme/text';
import { FlatList, StyleSheet } from 'react-native';
import { AppointmentCard } from './AppointmentCard';
import { EditSheet } from './EditSheet';
import { useMyAppointments } from './useMyAppointments';

/** The customer's booked appointments, which can be changed and cancelled here. */
export default function MyAppointments() {
  const { page, isBusy, edited, edit, closeEdit, change, askToCancel, book } = useMyAppointments();
  const refreshControl = useRefreshControl(page);
  const message = `${t('Something_Went_Wrong')}\n${t('there_was_an_error')}`;
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('my_appointments')} />
      {!!page.content?.length && page.hasFailed && !page.isLoading && <FailureNotice load={page.load} />}
      <FlatList
        testID="brsd_myappointment_flatlist_component"
        data={page.content}
        keyExtractor={({ confirmationNumber }, index) => confirmationNumber || `${index}`}
        refreshControl={refreshControl}
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <Loaded
            {...page}
            failed={<TryAgain message={message} onPress={page.load} />}
            empty={<BodyText_14 style={styles.empty}>{t('no_appointments_available')}</BodyText_14>}
          />
        }
        renderItem={({ item, index }) => (
          <AppointmentCard
            isWhite={index % 2 === 1}
            appointment={item}
            onEdit={() => edit(item)}
            onCancel={() => askToCancel(item)}
          />
        )}
      />
      <FootButton testID="brand_sign_in_button" text={t('book_new_appointment')} onPress={book} />
      {edited && (
        <EditSheet
          appointment={edited}
          isBusy={isBusy && IS_IOS}
          onChange={(step) => void change(edited, step)}
          onClose={closeEdit}
        />
      )}
      <KorLoader loading={isBusy} isTransparent />
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: ofHeight(2) },
  empty: { marginTop: ofHeight(30), textAlign: 'center', color: theme.subheader },
});
