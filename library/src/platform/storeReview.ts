import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Lets the phone's store ask for a review of the app; answers whether it was asked to. */
export async function askForStoreReview() {
  const isThere = await isAvailableAsync();
  if (isThere) await requestReview();
  return isThere;
}
