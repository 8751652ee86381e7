import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { mount } from '../../../../scripts/mount';
import { emailFault, fullNameFault } from '../../domain/validation';
import { useForm } from './useForm';

const layla = { name: 'Layla Haddad', email: 'layla@example.com' };
type Details = typeof layla;

/** Fills in a form whose stored values arrive after its first render, and returns what is sent. */
async function sent(stored: Partial<Details>, typed: Partial<Details>) {
  const send = vi.fn(async () => {});
  let form: ReturnType<typeof useForm<Details>>;
  const steps = [
    () => form.set({}),
    () => typed.name !== undefined && form.field('name').onChangeText(typed.name),
    () => typed.email !== undefined && form.field('email').onChangeText(typed.email),
  ];
  let known: Partial<Details> | undefined;
  function Host() {
    form = useForm({
      start: { name: '', email: '' },
      storedValues: known,
      check: ({ name, email }) => ({ name: fullNameFault(name), email: emailFault(email) }),
      send,
    });
    known = stored;
    steps.shift()?.();
    return null;
  }
  renderToStaticMarkup(<Host />);
  await form!.submit();
  return send.mock.calls[0]?.[0 as never];
}

test.each<[string, Partial<Details>, Partial<Details>, Details | undefined]>([
  [
    'is sent with a name of four words',
    { ...layla, name: 'Sara Maryam Al Amri' },
    {},
    { ...layla, name: 'Sara Maryam Al Amri' },
  ],
  [
    'is sent with an accent in the name',
    { ...layla, name: 'José Haddad' },
    {},
    { ...layla, name: 'José Haddad' },
  ],
  [
    'is sent with a hyphen in the e-mail address',
    { ...layla, email: 'la-yla@example.com' },
    {},
    { ...layla, email: 'la-yla@example.com' },
  ],
  ['is not sent if the name is empty', { ...layla, name: '' }, {}, undefined],
  ['is not sent if the name is changed to an invalid one', layla, { name: 'Layla' }, undefined],
  [
    'is sent without the blanks around typed values',
    {},
    { name: ' Layla Haddad ', email: 'layla@example.com ' },
    layla,
  ],
])('a form whose stored values arrive after its first render %s', async (_, known, typed, expected) =>
  expect(await sent(known, typed)).toEqual(expected),
);

test("a field can't be changed while the form is being sent: the correction would be lost when the form closes", async () => {
  let form!: ReturnType<typeof useForm<Details>>;
  let answer!: () => void;
  function Host() {
    form = useForm({
      start: layla,
      check: () => ({}),
      send: () => new Promise<void>((end) => (answer = end)),
    });
    return null;
  }
  mount(<Host />);
  await vi.waitFor(() => void form.submit());
  await vi.waitFor(() => expect(form.isSending).toBe(true));
  form.field('name').onChangeText('Layla Hadad');
  form.set({ email: 'sara@example.com' });
  answer();
  await vi.waitFor(() => expect(form.isSending).toBe(false));
  expect(form.values).toEqual(layla);
});
