import { expect, test } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { startWorkflows } from '../state/engine';
import {
  DeleteStylesAndSizeAction,
  getFitProfile,
  GetStylesAndSizeAction,
  PostStylesAndSizeAction,
} from '../state/fitProfile';
import { loginSuccess } from '../state/login';
import { store } from '../state/store';
import { fitProfileWatchers } from './fitProfile';

startWorkflows([fitProfileWatchers]);

test("a customer's profile of styles and sizes can be saved, loaded and deleted", async () => {
  const userToken = await connectSandbox().signIn();
  const email = 'layla@example.com';
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  const profile = { size: { band: '75', cup: 'B' }, styles: ['balcony'] };
  const nothing = { size: {}, styles: [] };

  await new Promise<unknown>((onSuccess, onError) => {
    store.dispatch(PostStylesAndSizeAction({ data: { email, ...profile }, onSuccess, onError }));
  });
  const read = () =>
    new Promise<unknown>((onSuccess, onError) => {
      store.dispatch(GetStylesAndSizeAction({ data: { email }, onSuccess, onError }));
    });
  expect(await read()).toEqual(profile);
  await new Promise<unknown>((onSuccess, onError) => {
    store.dispatch(DeleteStylesAndSizeAction({ data: { email }, onSuccess, onError }));
  });
  expect(getFitProfile()).toEqual(nothing);
  expect(await read()).toEqual(nothing);
});
