import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Shows the app store's rating dialog. Returns whether it could be requested. */
export async function askForStoreReview() {
  const isThere = await isAvailableAsync();
  if (isThere) await requestReview();
  return isThere;
}
