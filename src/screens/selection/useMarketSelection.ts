/*
 * Holds the state of the page where market and language are chosen. Choices stay local: `choose`
 * keeps a market code and `preview` a language, and nothing is written until `save`. The previewed
 * language is passed to each translation, while `i18n.locale` isn't assigned here and so still
 * tells `save` which language the app had. Saving either restarts, writes at once, or asks first.
 */
import type { MarketListItem } from 'brisalde/domain/markets';
import { i18n, t, type Language, type TextKey } from 'brisalde/i18n';
import { useParams } from 'brisalde/navigation';
import { onBackButton } from 'brisalde/platform/backButton';
import { showAlert } from 'brisalde/platform/dialogs';
import { restartApp } from 'brisalde/platform/restart';
import { analytics } from 'brisalde/platform/sdk/analytics';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { usePageTrace } from 'brisalde/services/analytics/pageTrace';
import { callDYPageViewEvent } from 'brisalde/services/analytics/personalisation';
import { ScreenNames, useScreenReport } from 'brisalde/services/analytics/screenNames';
import { useAppSelector } from 'brisalde/state/hooks';
import { useEffect, useReducer, useState } from 'react';
import { loadRemoteConfiguration } from '../../shell/remoteConfiguration';
import { loadTexts } from '../../shell/texts';
import { saveSelection, SCREEN } from './saveSelection';
import { getMarketList } from 'brisalde/state/app';
import { getSelectedMarket } from 'brisalde/state/selection';

/** The markets are part of the remote configuration, which may still be loading. */
function useMarkets() {
  const markets = useAppSelector(getMarketList);
  const isMissing = markets.length === 0;
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    // The flag is set when the load resolves, which keeps this effect from starting another load
    // while the list is still empty.
    if (isMissing && !hasFailed) void loadRemoteConfiguration().then(() => setFailed(true));
  }, [isMissing, hasFailed]);
  // `load` lowers the flag, and that makes the effect run again if markets are still missing.
  return { content: markets, isLoading: !hasFailed, hasFailed, load: () => setFailed(false) };
}

/** Shows the page in the selected language. The rest of the app follows when the selection is saved. */
function usePreview() {
  const [language, setLanguage] = useState(i18n.locale);
  // Loaded texts aren't React state, so counting up is what brings them on screen.
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  function preview(next: Language) {
    // The language changes before its texts have arrived. After two quick taps the last one holds,
    // whichever load ends first, because a finished load only redraws.
    setLanguage(next);
    void loadTexts(next).then(redraw);
  }
  return { language, preview };
}

export function useMarketSelection() {
  // A missing param means that the page wasn't opened from the settings.
  const { isSelectionPage: isFromSettings = false } = useParams<'SelectionPage'>();
  const markets = useMarkets();
  const { language, preview } = usePreview();
  const say = (key: TextKey) => t(key, { locale: language });
  const current = useAppSelector(getSelectedMarket);
  const [code, setCode] = useState(current);
  const [isSaving, setSaving] = useState(false);
  // Undefined while the markets load or when no code matches; `save` then does nothing.
  const market = markets.content.find((each) => each.code === code);

  useScreenReport(ScreenNames.CountrySelectionPage);
  usePageTrace('OnBoardPage', markets.content.length > 0);
  useEffect(() => callDYPageViewEvent('Country Selection', 'OTHER'), []);
  // Back presses are answered with true, which in React Native marks them as handled.
  useEffect(() => onBackButton(() => true), []);

  function choose({ code: chosen, marketName }: MarketListItem) {
    // This market is reported under a fixed name instead of the one in the list.
    const name = chosen === 'kwt' ? 'Kuwait' : marketName.en;
    AnalyticsTracker.trackCountrySelected(name, SCREEN);
    analytics.setUserProperty('Country', name);
    setCode(chosen);
  }

  async function write(chosen: MarketListItem) {
    setSaving(true);
    try {
      await saveSelection(chosen, language, !isFromSettings);
    } catch {
      showAlert(say('regional_settings'), say('something_went_wrong'), [{ text: say('ok') }]);
    }
    // Stands after the `try`, so the page is released whether saving worked or failed.
    setSaving(false);
  }

  function save() {
    if (!market) return;
    // On a first selection this is false even if the code differs, so no warning appears.
    const moves = isFromSettings && code !== current;
    // From the settings, with market and language both unchanged, there is nothing to write.
    if (isFromSettings && !moves && language === i18n.locale) return restartApp();
    // Covers a first selection and a change of language alone.
    if (!moves) return void write(market);
    // Only a change of market from the settings gets here. It is written once the shopper agrees
    // to the notice about the bag.
    showAlert(
      say('change_market'),
      say('shopping_bag_emptied'),
      [
        { text: say('cancel'), style: 'cancel' },
        { text: say('ok'), onPress: () => void write(market) },
      ],
      { cancelable: false },
    );
  }

  return {
    say,
    isFromSettings,
    markets,
    language,
    preview,
    market,
    choose,
    isSaving,
    save,
  };
}
