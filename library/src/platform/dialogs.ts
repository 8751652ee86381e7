import { Alert, AppState } from 'react-native';
import { closeButton, type AlertButton } from './alertButtons';
import { onAppState } from './appState';
import { IS_ANDROID } from './device';

/** The alerts that the shopper has not answered yet, the newest last. */
let unanswered: { show: () => void; isHidden: boolean }[] = [];

function showNewest() {
  const newest = unanswered.at(-1);
  if (!newest?.isHidden) return;
  newest.isHidden = false;
  newest.show();
}

/** Android cuts a title after two lines. */
const LONGEST_TITLE = 40;

/** The texts of an alert. On Android a long title is shown as the message, because it would be cut. */
function textsOf(title: string, message?: string) {
  if (!IS_ANDROID || title.length <= LONGEST_TITLE) return [title, message] as const;
  return ['', message ? `${title}\n\n${message}` : title] as const;
}

/** Android has only one alert: a new one replaces it, and it can be lost while the app is in the background. */
function hideAll() {
  if (IS_ANDROID) for (const alert of unanswered) alert.isHidden = true;
}

/**
 * Shows an alert of the phone. If no buttons are given, it has one button, which closes the alert. Code may wait for the
 * answer, so the alert is shown until there is one. In the background phones show none: there it waits for the shopper.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [closeButton],
  options?: { cancelable?: boolean },
) {
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      unanswered = unanswered.filter((other) => other !== alert);
      showNewest();
      button.onPress?.();
    },
  }));
  const alert = { show: () => Alert.alert(...textsOf(title, message), answers, options), isHidden: true };
  hideAll();
  unanswered.push(alert);
  if (AppState.currentState !== 'background') showNewest();
}

onAppState((state) => (state === 'active' ? showNewest() : hideAll()));
