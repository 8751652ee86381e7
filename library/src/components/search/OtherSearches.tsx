import { useState } from 'react';
import micIcon from '../../../assets/images/mic/mic.png';
import scanIcon from '../../../assets/images/scan/scan.png';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { FieldButton } from './FieldButton';
import { VoiceModal } from './VoiceModal';

export interface OtherSearchProps {
  /** Adds a button for voice search. */
  showVoice?: boolean;
  /** Adds a button that scans a barcode. */
  onPressBarcode?: () => void;
}

/** Not in the dictionaries, because they are loaded with the app and only other brands show this text. */
const scan = isRTL ? 'مسح الرمز الشريطي' : 'Scan a barcode';

/** The buttons that search for what the shopper says, and for a barcode. */
export default function OtherSearches({ showVoice, onPressBarcode }: OtherSearchProps) {
  const navigation = useNavigation();
  const [isListening, setListening] = useState(false);
  return (
    <>
      {showVoice && (
        <FieldButton image={micIcon} text={t('tap_to_speak')} onPress={() => setListening(true)} />
      )}
      {onPressBarcode && <FieldButton image={scanIcon} text={scan} onPress={onPressBarcode} />}
      {isListening && (
        <VoiceModal
          slpNavigate={(title) => navigation.navigate('SearchListPage', { title, searchedAt: Date.now() })}
          onClose={() => setListening(false)}
        />
      )}
    </>
  );
}
