import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { useBackButton } from '../../navigation';
import { IS_BROWSER, IS_IOS } from '../../platform/device';
import { FormScrollView } from '../../platform/FormScrollView';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { PrimaryButton } from '../buttons/PrimaryButton';
import type { useForm } from '../forms/useForm';
import { KorLoader } from '../notices/KorLoader';
import { LoadingCover } from '../notices/LoadingCover';
import { Notice } from '../notices/Notice';

/**
 * Whether the loader has a window of its own, which keeps Android's back button from closing the sheet. On an iPhone, two
 * windows that end together can leave an invisible one, and the next sheet doesn't open.
 */
const HAS_WINDOW = !IS_IOS || IS_BROWSER;

interface Props {
  form: Pick<ReturnType<typeof useForm>, 'isSending' | 'button'>;
  submitText: string;
  /** Why the form could not be sent. */
  failure?: string;
  /** Something that belongs to the form is still loading. */
  isWaiting?: boolean;
  onCancel: () => void;
  children: ReactNode;
}

/** The fields of a form in a sheet, above its buttons. The sheet can't be closed while the form is being sent. */
export function FormBody({ form, submitText, failure, isWaiting, onCancel, children }: Props) {
  const { isSending, button } = form;
  useBackButton(() => {}, isSending);
  return (
    <>
      <FormScrollView contentContainerStyle={styles.fields}>{children}</FormScrollView>
      {failure && <Notice message={failure} />}
      <View style={styles.buttons}>
        <PrimaryButton isTransparent text={t('cancel_caps')} onPress={onCancel} style={styles.button} />
        <PrimaryButton
          {...button}
          testID="submit_review_form"
          text={submitText}
          isBusy={isWaiting || button.isBusy}
          style={styles.button}
        />
      </View>
      {isSending && HAS_WINDOW && <KorLoader loading isTransparent />}
      {isSending && !HAS_WINDOW && <LoadingCover />}
    </>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 24, padding: GUTTER },
  buttons: {
    flexDirection: 'row',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: GUTTER,
    borderTopWidth: 1,
    borderColor: theme.price_border,
  },
  button: { flex: 1 },
});
