import { createAction, createReducer } from '@reduxjs/toolkit';
import { setEnv } from './app';
import { putInto } from './putInto';

export interface LoginState {
  /** The signed-in shopper's bearer token; empty for a guest. */
  userToken: string;
  /** The signed-in customer; without an `id` the shopper is a guest. */
  logedInUserData: { id?: number };
  loginSuccessDetails: Record<string, unknown>;
  details: { email?: string };
  email: string;
  /** The record that biometric sign-in uses. */
  userData: { userToken: string; email: string };
  encryptedUserData: string;
  isFirstTimeLogin: boolean;
  isBioMetricEnable: boolean;
  isFaceIdEnable: boolean;
  isBiometricIntialized: boolean;
  isSocialSignIn: boolean;
  wishListDetail: { wishlist_id?: number };
  wishlistSyncInProgress: boolean;
}

export const doLogout = createAction('LOGOUT');
export const SetEncrypytedUserData = createAction<string>('SET_ENCRYPTED_USER_DATA');

const initial: LoginState = {
  userToken: '',
  logedInUserData: {},
  loginSuccessDetails: {},
  details: {},
  email: '',
  userData: { userToken: '', email: '' },
  encryptedUserData: '',
  isFirstTimeLogin: false,
  isBioMetricEnable: false,
  isFaceIdEnable: false,
  isBiometricIntialized: false,
  isSocialSignIn: false,
  wishListDetail: {},
  wishlistSyncInProgress: false,
};

/** A sign-out remembers only how the shopper signed in. */
const signedOut = ({ isSocialSignIn }: LoginState): LoginState => ({
  ...initial,
  isFirstTimeLogin: true,
  isSocialSignIn,
});

/** Another environment knows no session of this one, but the phone's biometric set-up stays. */
const inNewEnvironment = (login: LoginState): LoginState => ({
  ...initial,
  isFirstTimeLogin: login.isFirstTimeLogin,
  isBioMetricEnable: login.isBioMetricEnable,
  isFaceIdEnable: login.isFaceIdEnable,
  isBiometricIntialized: login.isBiometricIntialized,
  userData: login.userData,
  email: login.email,
  isSocialSignIn: login.isSocialSignIn,
});

const put = putInto<LoginState>();

export const LoginReducer = createReducer(initial, (slice) =>
  slice
    .addCase(doLogout, signedOut)
    .addCase(setEnv, inNewEnvironment)
    .addCase(SetEncrypytedUserData, put('encryptedUserData')),
);
