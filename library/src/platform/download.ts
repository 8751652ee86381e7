import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { IS_IOS } from './device';

export interface Download {
  url: string;
  headers: Record<string, string>;
  /** Of the file: "100050001.pdf". */
  name: string;
  type: string;
}

/** An iPhone shows the file at once. Android keeps it among its downloads, for which older ones want a permission. */
export type Downloaded = 'opened' | 'saved' | 'refused';

const ANDROID_10 = 29;
const PATIENCE = 60_000;

async function mayStore() {
  if (Number(Platform.Version) >= ANDROID_10) return true;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  return (await PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE)) === RESULTS.GRANTED;
}

/** Fetches a file for the shopper. Fails when it doesn't come. */
export async function download({ url, headers, name, type }: Download): Promise<Downloaded> {
  if (IS_IOS) {
    const path = `${BlobUtil.fs.dirs.CacheDir}/${name}`;
    const answer = await BlobUtil.config({ path, timeout: PATIENCE }).fetch('GET', url, headers);
    if (answer.info().status !== 200) throw new Error(`Status ${answer.info().status}`);
    await BlobUtil.ios.openDocument(path);
    return 'opened';
  }
  if (!(await mayStore())) return 'refused';
  const addAndroidDownloads = {
    useDownloadManager: true,
    storeInDownloads: true,
    notification: true,
    mediaScannable: true,
    title: name,
    mime: type,
    path: `${BlobUtil.fs.dirs.LegacyDownloadDir}/${name}`,
  };
  await BlobUtil.config({ addAndroidDownloads }).fetch('GET', url, headers);
  return 'saved';
}
