import { Alert, AppState } from 'react-native';
import { expect, test, vi } from 'vitest';
import { changeAppState } from './appState.web';

vi.mock('./device', () => ({ IS_ANDROID: true }));

const { showAlert } = await vi.importActual<typeof import('./dialogs')>('./dialogs.ts');

test.each([
  ['Basket Limit', undefined, ['Basket Limit', undefined]],
  [
    'Your basket has changed. Please check it before you continue.',
    undefined,
    ['', 'Your basket has changed. Please check it before you continue.'],
  ],
])(
  'on Android a long title is shown as the message, because it would be cut: %s',
  (title, message, shown) => {
    const alert = vi.spyOn(Alert, 'alert');
    showAlert(title, message);
    expect(alert.mock.lastCall?.slice(0, 2)).toEqual(shown);
    alert.mock.lastCall![2]![0].onPress?.();
  },
);

test('on Android an alert that a newer one has replaced, or that was due in the background, is shown again', () => {
  const alert = vi.spyOn(Alert, 'alert');
  const answer = () => alert.mock.lastCall![2]![0].onPress?.();
  const shown = () => alert.mock.calls.map(([title]) => title);

  showAlert('Have you paid?');
  showAlert('Your bag has changed');
  answer();
  expect(shown()).toEqual(['Have you paid?', 'Your bag has changed', 'Have you paid?']);
  answer();

  alert.mockClear();
  const state = vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  showAlert('Your session has ended');
  expect(shown()).toEqual([]);
  state.mockReturnValue('active');
  changeAppState('active');
  answer();
  changeAppState('active');
  expect(shown()).toEqual(['Your session has ended']);
});
