import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { Keyboard, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Suggestion } from '../../domain/addresses/geocoding';
import { canShareSuggestions } from '../../domain/search/suggestions';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { orElse } from '../../platform/failures';
import { searchPlaces } from '../../services/addresses/places';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { AlertText } from '../notices/AlertText';
import { LocationSearchInput } from './LocationSearchInput';

const MIN_LENGTH = 3;
/** Milliseconds between the last key and the request. */
const SEARCH_DELAY = 200;

/** The places that match a typed text. `places` is undefined if their request has failed. */
function usePlaceSuggestions(text: string) {
  const [found, setFound] = useState<{ text: string; places?: Suggestion[] }>();
  const [attempt, retry] = useReducer((attempts: number) => attempts + 1, 1);
  useEffect(() => {
    if (text.length < MIN_LENGTH) return;
    let isCurrent = true;
    const timer = setTimeout(() => {
      void searchPlaces(text)
        .catch(orElse(undefined))
        .then((places) => isCurrent && setFound({ text, places }));
    }, SEARCH_DELAY);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [text, attempt]);
  const isShown = text.length >= MIN_LENGTH && found && canShareSuggestions(text, found.text);
  return { found: isShown ? found : undefined, retry };
}

interface Props {
  /** Called with the map service's id of the place. */
  onChoose: (placeId: string) => void;
  /** The name of the field for screen readers, such as a title beside it; by default the placeholder. */
  label?: string;
  /** Hides the suggestions until the shopper returns to the field. */
  areSuggestionsHidden?: boolean;
  onFocus?: () => void;
  /**
   * Called with the text when a search finds no place, and with undefined when this no longer applies. If it is given, the
   * caller has to show that nothing was found: this box doesn't.
   */
  onUnmatched?: (text?: string) => void;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
}

/** Searches places by name. Its suggestions cover the page below. */
export function KorPlaceSearchBox({
  onChoose,
  placeholder = t('search_google_maps'),
  label = placeholder,
  areSuggestionsHidden,
  onFocus,
  onUnmatched,
  style,
}: Props) {
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState('');
  const { found, retry } = usePlaceSuggestions(text === chosen ? '' : text);
  function choose({ place_id, description }: Suggestion) {
    Keyboard.dismiss();
    setChosen(description);
    setText(description);
    onChoose(place_id);
  }
  const unmatched = found?.places?.length === 0 ? found.text : undefined;
  const report = useEffectEvent((unmatchedText?: string) => onUnmatched?.(unmatchedText));
  useEffect(() => report(unmatched), [unmatched]);
  return (
    <View style={[styles.box, style]}>
      <LocationSearchInput
        testID="brsd_korgooglesearchbtn"
        aria-label={label}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
        onFocus={onFocus}
      />
      {found && !areSuggestionsHidden && !(unmatched && onUnmatched) && (
        <ScrollView role="list" keyboardShouldPersistTaps="handled" style={styles.list}>
          {found.places?.map((place) => (
            <Pressable key={place.place_id} role="link" onPress={() => choose(place)} style={styles.row}>
              <BodyText_13 isBold>{place.description}</BodyText_13>
            </Pressable>
          ))}
          {unmatched && <BodyText_13 style={styles.row}>{t('no_result')}</BodyText_13>}
          {!found.places && (
            <View style={styles.row}>
              <AlertText Size={BodyText_13} text={t('something_went_wrong')} />
              <Pressable role="button" hitSlop={12} onPress={retry} style={styles.retry}>
                <BodyText_13 isBold style={styles.link}>
                  {t('try_again')}
                </BodyText_13>
              </Pressable>
            </View>
          )}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', top: GUTTER, start: GUTTER, end: GUTTER },
  list: {
    maxHeight: ofHeight(30),
    backgroundColor: theme.white,
    boxShadow: '0 4px 8px rgba(0, 0, 0, 0.2)',
  },
  retry: { alignSelf: 'flex-start', marginTop: 8 },
  link: { textDecorationLine: 'underline' },
  row: { padding: GUTTER, borderBottomWidth: 1, borderBottomColor: theme.price_border },
});
