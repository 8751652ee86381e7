import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { SHARED_KEY } from '../../../../sandbox/reviews/identity';
import { mount } from '../../../../scripts/mount';
import type { FormField } from '../../domain/reviews/form';
import { t } from '../../i18n';
import { addBvConfig } from '../../state/app';
import { loginSuccess } from '../../state/login';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { useReviewForm, type ReviewForm } from './useReviewForm';

const tag = { value: 'tagid_Pro/Scent', label: 'Lovely scent' };
const tags: FormField = {
  id: tag.value,
  control: 'tags',
  title: 'Pros',
  isRequired: false,
  minLength: 0,
  options: [tag],
  value: '',
  isFixed: false,
};

test('the form says why a review is refused, also when a tag is the reason or the session has ended', async () => {
  const sandbox = connectSandbox();
  store.dispatch(addBvConfig({ base_url: 'http://localhost/reviews', shared_key: SHARED_KEY }));
  const details = { email: 'layla@example.com' };
  store.dispatch(loginSuccess({ userToken: 'token', id: 1, details, isSocialSignIn: false }));
  const FieldErrors = { [tag.value]: { Code: 'ERROR_FORM_TAG', Message: 'This tag is too long.' } };
  await sandbox.overrideResponse({
    path: 'submitreview',
    body: { HasErrors: true, Errors: [], FormErrors: { FieldErrors } },
  });

  let form!: ReviewForm['form'];
  const product = { sku: showcase.unreviewed.sku, title: '', teaserImages: [] };
  function Form() {
    form = useReviewForm(product, [tags], () => {}).form;
    return null;
  }
  mount(
    <Provider store={store}>
      <Form />
    </Provider>,
  );
  await vi.waitFor(() => form.submit());
  await vi.waitFor(() => expect(form.failure).toBe('This tag is too long.'));
  store.dispatch(doLogout());
  await form.submit();
  await vi.waitFor(() => expect(form.failure).toContain(t('session_please_login')));
});
