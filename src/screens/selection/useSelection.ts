/*
 * Drives a selection page for market and language in which the preview changes the language of
 * `i18n` itself. Plain `t` calls therefore follow the preview, and the earlier locale is
 * remembered so that it can be put back when the page unmounts. The market is only a local code
 * until `save`, which compares both choices with their starting values and then restarts, writes,
 * or asks for consent.
 */
import type { MarketListItem } from 'brisalde/domain/markets';
import { i18n, t, type Language } from 'brisalde/i18n';
import { useParams } from 'brisalde/navigation';
import { onBackButton } from 'brisalde/platform/backButton';
import { showAlert } from 'brisalde/platform/dialogs';
import { restartApp } from 'brisalde/platform/restart';
import { analytics } from 'brisalde/platform/sdk/analytics';
import { AnalyticsTracker } from 'brisalde/services/analytics';
import { callDYPageViewEvent } from 'brisalde/services/personalisation';
import { ScreenNames, useScreenReport } from 'brisalde/services/screenNames';
import { useAppSelector } from 'brisalde/state/hooks';
import { useEffect, useReducer, useState } from 'react';
import { loadRemoteConfiguration } from '../../shell/remoteConfiguration';
import { loadTexts } from '../../shell/texts';
import { saveSelection, SCREEN } from './saveSelection';
import { getMarketList } from 'brisalde/state/app';
import { getSelectedMarket } from 'brisalde/state/selection';

/** The markets on offer come with the remote configuration, which may still be on its way. */
function useMarkets() {
  const markets = useAppSelector(getMarketList);
  const isMissing = markets.length === 0;
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    // Sets the flag once the load resolves. If the list is still empty by then, the flag stops an
    // endless round of loads.
    if (isMissing && !hasFailed) void loadRemoteConfiguration().then(() => setFailed(true));
  }, [isMissing, hasFailed]);
  // Trying again only lowers the flag; the effect above depends on it and does the loading.
  return { markets, hasFailed, load: () => setFailed(false) };
}

/** Shows the page in the language that is being chosen. Whoever leaves it unsaved goes on in the old one. */
function usePreview() {
  // Keeps the locale of the first render. Reading `i18n.locale` later would give the previewed
  // language.
  const [before] = useState(i18n.locale);
  const [language, setLanguage] = useState(before);
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  // `before` never changes, so the cleanup runs at unmount and not between previews.
  useEffect(
    () => () => {
      i18n.locale = before;
    },
    [before],
  );

  function preview(next: Language) {
    // Assigned before the state changes, so the render that follows already translates into the
    // new language. `saveSelection` also reads this locale for its reports.
    i18n.locale = next;
    setLanguage(next);
    void loadTexts(next).then(redraw);
  }
  // Compares with the starting language: going from 'en' to 'ar' and back to 'en' counts as
  // unchanged.
  return { language, preview, isChanged: language !== before };
}

export function useSelection() {
  const { isSelectionPage: isFromSettings = false } = useParams<{ isSelectionPage: boolean }>();
  const { markets, hasFailed, load } = useMarkets();
  const { language, preview, isChanged } = usePreview();
  const current = useAppSelector(getSelectedMarket);
  const [code, setCode] = useState(current);
  const [isSaving, setSaving] = useState(false);
  // Looked up on each render, so a code that is already selected finds its market as soon as the
  // list arrives.
  const market = markets.find((each) => each.code === code);

  useScreenReport(ScreenNames.CountrySelectionPage);
  useEffect(() => callDYPageViewEvent('Country Selection', 'OTHER'), []);
  useEffect(() => onBackButton(() => true), []);

  // Reports each choice at once, even if it is never saved.
  function choose({ code: chosen, marketName }: MarketListItem) {
    const name = chosen === 'kwt' ? 'Kuwait' : marketName.en;
    AnalyticsTracker.trackCountrySelected(name, SCREEN);
    analytics.setUserProperty('Country', name);
    setCode(chosen);
  }

  async function write(chosen: MarketListItem) {
    setSaving(true);
    try {
      // The second argument is true when the page wasn't opened from the settings, which makes
      // this the first selection.
      await saveSelection(chosen, !isFromSettings);
    } catch {
      // The chosen market and language stay as they are after a failure, so the shopper can save
      // again.
      showAlert(t('regional_settings'), t('something_went_wrong'), [{ text: t('ok') }]);
    }
    setSaving(false);
  }

  function save() {
    if (!market) return;
    // A market counts as moved only from the settings. On a first run, choosing another market
    // than `current` is written without a question.
    const moves = isFromSettings && code !== current;
    // Needs `isChanged`, as `i18n.locale` already equals the previewed language and comparing the
    // two would never show a difference.
    if (isFromSettings && !moves && !isChanged) return restartApp();
    if (!moves) return void write(market);
    // The write hangs on the second button, so cancelling leaves the saved market alone and the
    // page open with its choices.
    showAlert(
      t('change_market'),
      t('shopping_bag_emptied'),
      [
        { text: t('cancel'), style: 'cancel' },
        { text: t('ok'), onPress: () => void write(market) },
      ],
      { cancelable: false },
    );
  }

  return {
    isFromSettings,
    markets,
    hasFailed,
    load,
    language,
    preview,
    market,
    choose,
    isSaving,
    save,
  };
}
