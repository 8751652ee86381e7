import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { IS_IOS } from './device';

export interface Download {
  url: string;
  headers: Record<string, string>;
  /** The file name, such as "100050001.pdf". */
  name: string;
  type: string;
}

/**
 * iPhones open the file. Android saves it to the downloads, for which older versions require a permission.
 */
export type Downloaded = 'opened' | 'saved' | 'refused';

const ANDROID_10 = 29;
const TIME_OUT = 60_000;

async function requestWriteAccess() {
  if (Number(Platform.Version) >= ANDROID_10) return true;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  return (await PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE)) === RESULTS.GRANTED;
}

/** Downloads a file; throws when that fails. */
export async function download({ url, headers, name, type }: Download): Promise<Downloaded> {
  if (IS_IOS) {
    const path = `${BlobUtil.fs.dirs.CacheDir}/${name}`;
    const answer = await BlobUtil.config({ path, timeout: TIME_OUT }).fetch('GET', url, headers);
    if (answer.info().status !== 200) throw new Error(`Status ${answer.info().status}`);
    await BlobUtil.ios.openDocument(path);
    return 'opened';
  }
  if (!(await requestWriteAccess())) return 'refused';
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
