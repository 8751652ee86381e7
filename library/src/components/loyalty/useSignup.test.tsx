import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { useSignup } from './useSignup';

test('the country of a mobile number can be chosen until the number is checked', () => {
  connectSandbox();
  store.dispatch(getSelectedStore('are'));
  let form: ReturnType<typeof useSignup>;
  const choices: unknown[] = [];
  const steps = [() => form.phoneForm.set({ mobile: '501234999' }), () => void form.phoneForm.submit()];
  function Host() {
    form = useSignup(() => {});
    choices.push(form.chooseCountry);
    steps.shift()?.();
    return null;
  }
  renderToStaticMarkup(
    <Provider store={store}>
      <Host />
    </Provider>,
  );
  expect(choices).toEqual([expect.any(Function), expect.any(Function), undefined]);
});
