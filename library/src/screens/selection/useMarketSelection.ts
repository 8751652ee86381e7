import type { MarketListItem } from '../../domain/markets';
import { i18n, t, type TextKey } from '../../i18n';
import { useBackButton, useParams } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { restartApp } from '../../platform/restart';
import { analytics } from '../../platform/sdk/analytics';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { useAppSelector } from '../../state/hooks';
import { useEffect, useState } from 'react';
import { loadRemoteConfiguration } from '../../services/app/remoteConfiguration';
import { loadTexts } from '../../services/app/texts';
import { saveSelection, SCREEN } from './saveSelection';
import { getMarketList } from '../../state/app';
import { getSelectedMarket } from '../../state/selection';

/** The markets are part of the remote configuration, which may still be loading. `hasFailed` only counts without markets. */
function useMarkets() {
  const markets = useAppSelector(getMarketList);
  const isMissing = markets.length === 0;
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    if (isMissing && !hasFailed) void loadRemoteConfiguration().then(() => setFailed(true));
  }, [isMissing, hasFailed]);
  return { content: markets, isLoading: !hasFailed, hasFailed, load: () => setFailed(false) };
}

/** Shows the page in the selected language. The rest of the app follows when the selection is saved. */
function usePreview() {
  const [language, preview] = useState(i18n.locale);
  /** The language of the page's texts. It follows `language` once the texts have loaded. */
  const [textLanguage, setTextLanguage] = useState(language);
  useEffect(() => void loadTexts(i18n.locale === 'en' ? 'ar' : 'en'), []); // so that the page can switch to it at once
  useEffect(() => {
    let isCurrent = true;
    void loadTexts(language).then(() => isCurrent && setTextLanguage(language));
    return () => {
      isCurrent = false;
    };
  }, [language]);
  return { language, preview, translate: (key: TextKey) => t(key, { locale: textLanguage }) };
}

export function useMarketSelection() {
  const { isSelectionPage: isFromSettings = false } = useParams<'SelectionPage'>();
  const markets = useMarkets();
  const { language, preview, translate } = usePreview();
  const current = useAppSelector(getSelectedMarket);
  const [code, setCode] = useState(current);
  const [isSaving, setSaving] = useState(false);
  const market = markets.content.find((each) => each.code === code);

  useScreenReport(ScreenNames.CountrySelectionPage);
  usePageTrace('OnBoardPage', markets.content.length > 0);
  useEffect(() => callDYPageViewEvent('Country Selection', 'OTHER'), []);
  useBackButton(() => {});

  function choose({ code: chosen, marketName }: MarketListItem) {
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
      showAlert(translate('regional_settings'), translate('something_went_wrong'), [
        { text: translate('ok') },
      ]);
    }
    setSaving(false);
  }

  function save() {
    if (!market) return;
    const isOtherMarket = isFromSettings && code !== current;
    if (isFromSettings && !isOtherMarket && language === i18n.locale) return restartApp();
    if (!isOtherMarket) return void write(market);
    showAlert(
      translate('change_market'),
      translate('shopping_bag_emptied'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('ok'), onPress: () => void write(market) },
      ],
      { cancelable: false },
    );
  }

  return {
    translate,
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
