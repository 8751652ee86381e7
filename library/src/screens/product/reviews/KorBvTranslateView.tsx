import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import translation from '../../../../assets/images/reviews/translation.png';
import { Icon } from '../../../components/Icon';
import { AlertText } from '../../../components/notices/AlertText';
import { t } from '../../../i18n';
import { Pressable } from '../../../platform/Pressable';
import { reportFault } from '../../../platform/failures';
import { translate } from '../../../services/reviews/feedback';
import { getBazaarVoiceDrupalConfigs } from '../../../state/app';
import { useAppDispatch, useAppSelector } from '../../../state/hooks';
import { showTranslation, translationOf, type Content } from '../../../state/reviews/feedback';
import { lightTheme as theme } from '../../../theme/palettes';
import { BodyText_14 } from '../../../theme/text';

interface Props {
  content: Content;
  /** The text in its original language. */
  original: { Title: string; text: string; ContentLocale: string };
}

/** The link to the translation of a review or comment, and back to the original. */
export function KorBvTranslateView({ content, original }: Props) {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector(translationOf(content))?.isShown;
  const [hasFailed, setFailed] = useState(false);
  const { enable_google_translation, translate_chars_limit = 0 } =
    useAppSelector(getBazaarVoiceDrupalConfigs).basic ?? {};
  if (!enable_google_translation || !original.text || original.text.length > translate_chars_limit)
    return null;

  const back = content.kind === 'review' ? 'Back_Original_Review' : 'Back_Original_Comment';
  function press() {
    setFailed(false);
    if (isShown) dispatch(showTranslation({ content, isShown: false }));
    else
      void translate(content, original).catch((failure) => {
        reportFault(failure);
        setFailed(true);
      });
  }
  return (
    <View>
      <Pressable role="button" hitSlop={10} onPress={press} style={styles.link}>
        <Icon source={translation} style={styles.icon} />
        <BodyText_14 style={styles.label}>{t(isShown ? back : 'Translate_with_Google')}</BodyText_14>
      </Pressable>
      <AlertText text={hasFailed ? t('something_went_wrong') : undefined} style={styles.failure} />
    </View>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignSelf: 'flex-start', alignItems: 'center', gap: 6 },
  icon: { width: 18, height: 18 },
  label: { color: theme.primary },
  failure: { marginTop: 8, color: theme.alert },
});
