import { createAction } from '@reduxjs/toolkit';
import { always, flag, list, number, or, text, type Read } from '../domain/read';
import { putInto } from './putInto';
import { doLogout, sessionSignal, setEnv } from './session';
import { addSlice } from './store';

const login = always({
  /** The signed-in shopper's bearer token; empty for a guest. */
  userToken: or(text, ''),
  /** The signed-in customer; without an `id` the shopper is a guest. */
  logedInUserData: always({ id: number }),
  /** With an identifier, the shopper has signed in with Apple. */
  details: always({ email: text, userIdentifier: text }),
  email: or(text, ''),
  /** The session for which biometric sign-in was switched on. */
  userData: always({ userToken: or(text, ''), email: or(text, ''), isSocialSignIn: flag }),
  /** The `id` of the customer who switched biometric sign-in on. It is switched off when another customer signs in. */
  biometricCustomer: number,
  /** The name under which the shopper writes reviews. */
  userNickName: or(text, ''),
  /** The SKUs of the products that the shopper has reviewed. */
  reviedProductsSkuArr: or(list(text), []),
  /** True from the first sign-out on. */
  isFirstTimeLogin: or(flag, false),
  isBioMetricEnable: or(flag, false),
  isFaceIdEnable: or(flag, false),
  isFingerPrintEnable: or(flag, false),
  isBiometricIntialized: or(flag, false),
  isBiometricLogin: or(flag, false),
  isSocialSignIn: or(flag, false),
  /** The shopper has registered while booking an appointment. */
  isFromAppointment: or(flag, false),
  /** The shopper opened the sign-in, or registered, on the way to the checkout. */
  isFromCheckout: or(flag, false),
  /** The e-mail address to which the last link for a new password was sent. */
  resetEmail: or(text, ''),
  /** The e-mail address of the last registration. */
  registeredEmail: or(text, ''),
});
export type LoginState = Read<typeof login>;

export const saveUserData = createAction<LoginState['userData']>('USER_DATA_BIO');
export const isBioMetricEnable = createAction<boolean>('ISBIOMETRIC_ENABLE');
export const isFaceIdEnable = createAction<boolean>('ISFACEID_ENABLE');
export const isFingerPrintEnable = createAction<boolean>('ISFINGERPRINT_ENABLE');
export const isBioMetricInitialized = createAction<boolean>('ISBIOMETRIC_INITIALIZED');
export const SetBiometricLoginStatus = createAction<boolean>('SET_BIOMETRIC_LOGIN_STATUS');

export const GetAllMyReviewIdsSucceeded = createAction<
  Pick<LoginState, 'reviedProductsSkuArr' | 'userNickName'>
>('GET_ALL_MY_REVIEWS_SUCEEDED');
/** Signs the customer in. */
export const loginSuccess = createAction<{
  userToken: string;
  id: number;
  /** `userIdentifier` is that of an Apple account. */
  details: { email: string; userIdentifier?: string };
  isSocialSignIn: boolean;
}>('LOGIN_SUCCESS');
/** The shopper opens the sign-in, or registers, on the way to the checkout. The confirmation link then leads to the checkout. */
export const fromCheckout = createAction<boolean>('ISFROMCHECKOUT');
/** The shopper has registered while booking an appointment. The link of the confirmation e-mail then leads to the booking. */
export const fromAppointment = createAction<boolean>('ISFROMAPPOINTMENT');
/** A link for a new password was sent to this e-mail address. */
export const resetLinkSent = createAction<string>('RESET_LINK_SENT');
/** An account was created for this e-mail address. */
export const accountCreated = createAction<string>('ACCOUNT_CREATED');

/** A sign-out keeps how the shopper signed in, and which customer has switched biometric sign-in on. */
const signedOut = ({ isSocialSignIn, biometricCustomer }: LoginState) =>
  login({ isFirstTimeLogin: true, isSocialSignIn, biometricCustomer });

/** A session belongs to one environment. The biometric settings stay. */
const inNewEnvironment = (before: LoginState) =>
  login({
    isFirstTimeLogin: before.isFirstTimeLogin,
    isBioMetricEnable: before.isBioMetricEnable,
    isFaceIdEnable: before.isFaceIdEnable,
    isBiometricIntialized: before.isBiometricIntialized,
    biometricCustomer: before.biometricCustomer,
    userData: before.userData,
    email: before.email,
    isSocialSignIn: before.isSocialSignIn,
  });

const put = putInto<LoginState>();

export const LoginReducer = addSlice(
  'LoginReducer',
  login,
  (cases) =>
    cases
      .addCase(doLogout, signedOut)
      .addCase(setEnv, inNewEnvironment)
      .addCase(loginSuccess, (login, { payload: { id, ...session } }) => {
        Object.assign(login, session, { logedInUserData: { id }, email: session.details.email });
      })
      .addCase(fromCheckout, put('isFromCheckout'))
      .addCase(fromAppointment, put('isFromAppointment'))
      .addCase(resetLinkSent, put('resetEmail'))
      .addCase(accountCreated, put('registeredEmail'))
      .addCase(saveUserData, (login, { payload }) => {
        login.userData = payload;
        login.biometricCustomer = login.logedInUserData.id;
      })
      .addCase(isBioMetricEnable, put('isBioMetricEnable'))
      .addCase(isFaceIdEnable, put('isFaceIdEnable'))
      .addCase(isFingerPrintEnable, put('isFingerPrintEnable'))
      .addCase(isBioMetricInitialized, put('isBiometricIntialized'))
      .addCase(SetBiometricLoginStatus, put('isBiometricLogin'))
      .addCase(GetAllMyReviewIdsSucceeded, (login, { payload }) => void Object.assign(login, payload)),
  { outlivesSession: true },
);

export const hasReviewed = (sku: string) =>
  LoginReducer(({ reviedProductsSkuArr }) => reviedProductsSkuArr.includes(sku));
export const getUserToken = LoginReducer((login) => login.userToken);
/** Undefined for a guest. */
export const getCustomerId = LoginReducer((login) => login.logedInUserData.id);
export const isGuestUser = LoginReducer((login) => !login.logedInUserData.id);
/** The owner that the device stores with payments and orders, so that other shoppers don't see them. */
export const getOwner = LoginReducer((login) => `${login.logedInUserData.id || 'guest'}`);
/**
 * Whether a payment or an order belongs to the current shopper. What a guest has begun belongs to the customer who has signed
 * in since, perhaps in another tab of the browser.
 */
export const isOwn = ({ owner }: { owner: string }) => owner === 'guest' || owner === getOwner();

/**
 * The session of a customer or a guest. Code that waits for a response keeps the session in which it began, because another
 * shopper may have signed in meanwhile.
 */
export interface Session {
  /** Empty for a guest. */
  token: string;
  isGuest: boolean;
  /** Aborts when the session ends. */
  signal: AbortSignal;
}
export const currentSession = (): Session => ({
  token: isGuestUser() ? '' : getUserToken(),
  isGuest: isGuestUser(),
  signal: sessionSignal(),
});
/** The session of a customer who is being signed in. */
export const sessionOf = (token: string): Session => ({ token, isGuest: false, signal: sessionSignal() });

export const isFirstTimeLoggedIn = LoginReducer((login) => login.isFirstTimeLogin);
/** The name under which the customer's reviews and comments are shown. */
export const getNickname = LoginReducer((login) => login.userNickName);
export const getSignInUserEmail = LoginReducer((login) => login.details.email);
/** Also true while a restored session has a token, but no customer yet. `isGuestUser` is true then, too. */
export const hasUserToken = LoginReducer((login) => !!login.userToken);
/** The customer has no password, since another service signs them in. */
export const hasSocialSignIn = LoginReducer((login) => login.isSocialSignIn);
export const hasBiometricSignIn = LoginReducer((login) => login.isBioMetricEnable || login.isFaceIdEnable);
/** Whether the settings offer biometric sign-in. Apple accounts don't need it. */
export const mayUseBiometrics = LoginReducer(
  ({ details, isBiometricIntialized: wasSetUp, userToken, userData }) =>
    !details.userIdentifier && (wasSetUp || !!userToken || !!userData.userToken),
);
