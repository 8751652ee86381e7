import { KorSettingModal } from 'brisalde/components/KorSettingModal';
import { KorGenericError } from 'brisalde/components/notices/KorGenericError';
import { KorLoader } from 'brisalde/components/notices/KorLoader';
import { AlertText } from 'brisalde/components/notices/AlertText';
import { KorNormalMessage } from 'brisalde/components/notices/KorNormalMessage';
import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { FailureNotice } from 'brisalde/components/notices/FailureNotice';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { t } from 'brisalde/i18n';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { useState } from 'react';
import { View } from 'react-native';
import closeIcon from '../../library/assets/images/close/close.png';
import fingerIcon from '../../library/assets/images/fingerprint/fingerprintBlue.png';
import { toastCallbackOf, type Shelf } from './shelf';

function Wait() {
  const [loading, load] = useState(false);
  function wait() {
    load(true);
    setTimeout(() => load(false), 1000);
  }
  return (
    <>
      <PrimaryButton text={t('continue_button')} onPress={wait} />
      <KorLoader isTransparent loading={loading} />
    </>
  );
}

/** Asks for a fingerprint, and refuses it. */
function Prompt() {
  const [isOpen, setOpen] = useState(false);
  const [isRefused, refuse] = useState(false);
  return (
    <>
      <PrimaryButton text={t('authentication')} onPress={() => setOpen(true)} />
      {isOpen && (
        <KorSettingModal
          heading={t('authentication')}
          message={t('configure_TouchID')}
          image={fingerIcon}
          onPressImage={() => refuse(true)}
          message1={isRefused ? t('fingerprint_notRecognised') : undefined}
          color={theme.invalid}
          bottomText={t('touch_fingerprint')}
          onPress={() => setOpen(false)}
        />
      )}
    </>
  );
}

export const notices: Shelf = {
  KorNormalMessage: () => ({ usual: <KorNormalMessage message={t('offline_message_toast')} /> }),
  KorGenericError: () => ({
    'good news': (
      <KorGenericError
        ErrorType="toast"
        isvalid
        message={t('address_del_success')}
        clickText={t('undo')}
        onPressRightText={() => toastCallbackOf('Undo')()}
      />
    ),
    'bad news': <KorGenericError ErrorType="toast" message={t('error_saved_address')} />,
    'own icons and colour': (
      <KorGenericError
        ErrorType="toast"
        message={t('offline_message_toast')}
        sourceLeft={fingerIcon}
        sourceRight={closeIcon}
        backgroundColor={theme.primary}
        onErrorInfoOnPress={() => toastCallbackOf('Pressed')()}
      />
    ),
    offline: <KorGenericError ErrorType="offline" />,
    'page not found': <KorGenericError ErrorType="pagenotfound" />,
    maintenance: <KorGenericError ErrorType="undermaintenance" />,
    'no stores': (
      <KorGenericError ErrorType="noresults" searchHeadingText={t('no_match_stores')} searchText="٣٢١" />
    ),
    'no items': <KorGenericError ErrorType="nosearchItems" searchText="٣٢١" />,
    'no orders': <KorGenericError ErrorType="noresults_message" searchText="٣٢١" />,
  }),
  KorSettingModal: () => ({ usual: <Prompt /> }),
  AlertText: () => ({ usual: <AlertText text={t('something_went_wrong')} /> }),
  FailureNotice: () => ({
    'nothing new came': <FailureNotice load={() => toastCallbackOf('Asks again')()} />,
  }),
  TryAgain: () => ({ 'nothing came': <TryAgain onPress={() => toastCallbackOf('Asks again')()} /> }),
  KorLoader: () => ({
    inline: (
      <View style={{ height: 80 }}>
        <KorLoader loading />
      </View>
    ),
    'large, on a background': (
      <View style={{ height: 80 }}>
        <KorLoader loading size={48} bgColor={theme.light_blue} />
      </View>
    ),
    'over the screen': <Wait />,
  }),
};
