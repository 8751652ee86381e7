import { KorGenericError } from 'brisalde/components/notices/KorGenericError';
import { KorLoader } from 'brisalde/components/notices/KorLoader';
import { KorNormalMessage } from 'brisalde/components/notices/KorNormalMessage';
import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { t } from 'brisalde/i18n';
import { useState } from 'react';
import { View } from 'react-native';
import { say, type Shelf } from './shelf';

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

export const notices: Shelf = {
  KorNormalMessage: () => ({ usual: <KorNormalMessage message={t('offline_message_toast')} /> }),
  KorGenericError: () => ({
    'good news': (
      <KorGenericError
        ErrorType="toast"
        isvalid
        message={t('address_del_success')}
        clickText={t('undo')}
        onPressRightText={() => say('Undo')()}
      />
    ),
    'bad news': <KorGenericError ErrorType="toast" message={t('error_saved_address')} />,
    offline: <KorGenericError ErrorType="offline" />,
    'page not found': <KorGenericError ErrorType="pagenotfound" />,
    maintenance: <KorGenericError ErrorType="undermaintenance" />,
    'no stores': (
      <KorGenericError ErrorType="noresults" searchHeadingText={t('no_match_stores')} searchText="٣٢١" />
    ),
    'no items': <KorGenericError ErrorType="nosearchItems" searchText="٣٢١" />,
    'no orders': <KorGenericError ErrorType="noresults_message" searchText="٣٢١" />,
  }),
  TryAgain: () => ({ 'nothing came': <TryAgain onPress={() => say('Asks again')()} /> }),
  KorLoader: () => ({
    inline: (
      <View style={{ height: 80 }}>
        <KorLoader loading />
      </View>
    ),
    'over the screen': <Wait />,
  }),
};
