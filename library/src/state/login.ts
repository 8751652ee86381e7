import { createAction } from '@reduxjs/toolkit';
import { putInto } from './putInto';
import { doLogout, setEnv, slice } from './store';

export interface LoginState {
  /** The signed-in shopper's bearer token; empty for a guest. */
  userToken: string;
  /** The signed-in customer; without an `id` the shopper is a guest. */
  logedInUserData: { id?: number };
  loginSuccessDetails: Record<string, unknown>;
  /** With an identifier, the shopper has signed in with Apple. */
  details: { email?: string; userIdentifier?: string };
  email: string;
  /** The session that biometric sign-in was switched on for. */
  userData: { userToken: string; email: string; isSocialSignIn?: boolean };
  encryptedUserData: string;
  isFirstTimeLogin: boolean;
  isBioMetricEnable: boolean;
  isFaceIdEnable: boolean;
  isFingerPrintEnable: boolean;
  isBiometricIntialized: boolean;
  isBiometricLogin: boolean;
  isSocialSignIn: boolean;
  /** The shopper was sent to sign in from the booking of an appointment, or from the basket. */
  isFromAppointment: boolean;
  isFromCheckout: boolean;
  wishListDetail: { wishlist_id?: number };
  wishlistSyncInProgress: boolean;
}

export const saveUserData = createAction<LoginState['userData']>('USER_DATA_BIO');
export const isBioMetricEnable = createAction<boolean>('ISBIOMETRIC_ENABLE');
export const isFaceIdEnable = createAction<boolean>('ISFACEID_ENABLE');
export const isFingerPrintEnable = createAction<boolean>('ISFINGERPRINT_ENABLE');
export const isBioMetricInitialized = createAction<boolean>('ISBIOMETRIC_INITIALIZED');
export const SetBiometricLoginStatus = createAction<boolean>('SET_BIOMETRIC_LOGIN_STATUS');
export const fetchEmailValid = createAction<{
  email: string;
  onSuccess?: (isFree: boolean) => void;
  onError?: (failure: unknown) => void;
}>('CHECK_EMAIL_AVAILABLE');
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
  isFingerPrintEnable: false,
  isBiometricIntialized: false,
  isBiometricLogin: false,
  isSocialSignIn: false,
  isFromAppointment: false,
  isFromCheckout: false,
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

export const LoginReducer = slice(
  'LoginReducer',
  initial,
  (cases) =>
    cases
      .addCase(doLogout, signedOut)
      .addCase(setEnv, inNewEnvironment)
      .addCase(saveUserData, put('userData'))
      .addCase(isBioMetricEnable, put('isBioMetricEnable'))
      .addCase(isFaceIdEnable, put('isFaceIdEnable'))
      .addCase(isFingerPrintEnable, put('isFingerPrintEnable'))
      .addCase(isBioMetricInitialized, put('isBiometricIntialized'))
      .addCase(SetBiometricLoginStatus, put('isBiometricLogin'))
      .addCase(SetEncrypytedUserData, put('encryptedUserData')),
  { lasting: true },
);

export const getUserToken = LoginReducer((login) => login.userToken);
export const getLoginDetails = LoginReducer((login) => login.loginSuccessDetails);
export const isGuestUser = LoginReducer((login) => !login.logedInUserData?.id);
export const isBioMetricEnabled = LoginReducer((login) => login.isBioMetricEnable);
export const isFaceIdEnabled = LoginReducer((login) => login.isFaceIdEnable);
export const isBiometricIntialized = LoginReducer((login) => login.isBiometricIntialized);
export const isFirstTimeLoggedIn = LoginReducer((login) => login.isFirstTimeLogin);
export const getSignInUserEmail = LoginReducer((login) => login.details.email);
export const getWishListId = LoginReducer((login) => login.wishListDetail.wishlist_id ?? 0);
export const getWishListSyncInProgressStatus = LoginReducer((login) => login.wishlistSyncInProgress);
export const isSignedIn = LoginReducer((login) => !!login.userToken);
export const hasBiometricSignIn = LoginReducer((login) => login.isBioMetricEnable || login.isFaceIdEnable);
/** There is a session to come back to. Whoever signs in with Apple has the phone's own way. */
export const mayUseBiometrics = LoginReducer(
  ({ details, isBiometricIntialized: wasSetUp, userToken, userData }) =>
    !details.userIdentifier && (wasSetUp || !!userToken || !!userData.userToken),
);
