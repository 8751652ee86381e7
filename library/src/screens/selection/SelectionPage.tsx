import { Loaded } from '../../components/Loaded';
import { KorBrandLogo } from '../../components/headers/KorBrandLogo';
import { KorLoader } from '../../components/notices/KorLoader';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { TryAgain } from '../../components/notices/TryAgain';
import type { Language } from '../../i18n';
import { fontResize } from '../../theme/fonts';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { Wrapper } from '../../theme/text';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { KorCountryListRadioSelector } from './KorCountryListRadioSelector';
import { useMarketSelection } from './useMarketSelection';

/** Not translated and always in this order, so that shoppers find their language. */
const LANGUAGES = [
  { language: 'en', name: 'English', testID: 'brsd_selection_selection_eng_button' },
  { language: 'ar', name: 'العربية', testID: 'brsd_selection_selection_arabic_button' },
] as const;

/** react-native-web reads the direction from the attribute, phones from the style. */
const directionPropsOf = (dir: 'ltr' | 'rtl', style: StyleProp<ViewStyle>) => ({
  dir,
  style: [{ direction: dir }, style],
});

interface LanguageProps {
  chosen: Language;
  onChoose: (language: Language) => void;
}

function Languages({ chosen, onChoose }: LanguageProps) {
  return (
    <View testID="ButtonViewComponent" role="radiogroup" {...directionPropsOf('ltr', styles.languages)}>
      {LANGUAGES.map(({ language, name, testID }) => (
        <PrimaryButton
          key={language}
          testID={testID}
          text={name}
          isActive={language === chosen}
          isChecked={language === chosen}
          onPress={() => onChoose(language)}
          style={styles.language}
        />
      ))}
    </View>
  );
}

/** The choice of market and language. It is the first screen of the app, and later part of the settings. */
export default function SelectionPage() {
  const page = useMarketSelection();
  const { language, translate, markets, market, isFromSettings } = page;
  return (
    <Wrapper>
      <View
        {...directionPropsOf(language === 'ar' ? 'rtl' : 'ltr', [
          styles.page,
          page.isSaving && styles.behind,
        ])}
      >
        {isFromSettings ? (
          <KorPrimaryHeader back isArabic={language === 'ar'} label={translate('regional_settings')} />
        ) : (
          <KorBrandLogo />
        )}
        <ScrollView testID="LanguageSelector" contentContainerStyle={styles.content}>
          <KorTitleText
            testID="brsd_select_your_preferred_language"
            label={translate('select_your_preferred_language')}
            style={styles.title}
          />
          <Languages chosen={language} onChoose={page.preview} />
          <KorTitleText
            testID="SelectCountry"
            label={translate('select_your_country')}
            style={styles.title}
          />
          <Loaded {...markets} failed={<TryAgain language={language} onPress={markets.load} />}>
            {(list) => (
              <KorCountryListRadioSelector
                markets={list}
                chosen={market}
                language={language}
                onChoose={page.choose}
              />
            )}
          </Loaded>
        </ScrollView>
        <PrimaryButton
          testID="brsd_SaveLanguage"
          text={translate('save')}
          isPossible={!!market}
          onPress={page.save}
          style={styles.save}
        />
      </View>
      <KorLoader loading={page.isSaving} isTransparent />
    </Wrapper>
  );
}

const styles = styleSet('SelectionPageStyle', {
  page: { flex: 1 },
  behind: { opacity: 0.3 },
  content: { paddingHorizontal: GUTTER, paddingBottom: ofHeight(4) },
  title: {
    marginTop: ofHeight(5),
    marginBottom: ofHeight(2),
    lineHeight: fontResize(22),
    textAlign: 'center',
  },
  languages: { flexDirection: 'row', justifyContent: 'space-between' },
  language: { width: ofWidth(44) },
  save: { marginHorizontal: GUTTER, marginVertical: ofHeight(2) },
});
