import { expect, test, vi } from 'vitest';
import { mount } from '../../../../scripts/mount';
import { stepsOf } from '../../domain/links/outsideLinks';
import { useSignIn } from './useSignIn';

/** The parameters of the sign-in page after a confirmation link was opened. `params` are those that the page had before. */
function afterLink(params = {}) {
  const address = 'https://www.mirel.example';
  const webShops = [{ market: 'are', address, site: 'mirel_ae' } as const];
  const link = `${address}/en/user/registrationpassword/12`;
  const [step] = stepsOf(link, { schemes: [], webShops, market: 'are', isSignedIn: false });
  return { ...params, ...('params' in step && step.params) };
}

test('a confirmation link that has failed can be opened again while the sign-in page is open', async () => {
  let isOnline = false;
  vi.stubGlobal('fetch', async () => (isOnline ? new Response() : Promise.reject(new Error('Offline'))));
  let notice: unknown;
  function SignIn({ params }: { params: object }) {
    ({ notice } = useSignIn({ params, refusesUnknownEmail: false, onSignedIn() {} }));
    return null;
  }
  const params = afterLink();
  const render = mount(<SignIn params={params} />);
  await vi.waitFor(() => expect(notice).toEqual({ message: expect.any(String) }));
  isOnline = true;
  render(<SignIn params={afterLink(params)} />);
  await vi.waitFor(() => expect(notice).toMatchObject({ isvalid: true }));
});
