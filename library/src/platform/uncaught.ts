import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { File, Paths } from 'expo-file-system';

interface RejectionTracker {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, failure: unknown): void;
  }): void;
}

/** An error that ended the app, and the version of the app that had it. */
export interface FatalError {
  message: string;
  stack?: string;
  version: string;
}

const fatalErrorFile = () => new File(Paths.document, 'fatal-error.json');

function keepFatalError(failure: unknown) {
  try {
    const version = `${nativeApplicationVersion}.${nativeBuildVersion}`;
    const error: FatalError = { message: String(failure), stack: (failure as Error | null)?.stack, version };
    fatalErrorFile().writeSync(JSON.stringify(error));
  } catch {
    // Writing fails, for example, when the disk is full. React Native still has to handle the original error.
  }
}

/** The error that ended the app the last time. It is returned only once. */
export function takeFatalError(): FatalError | undefined {
  try {
    const file = fatalErrorFile();
    if (!file.exists) return undefined;
    const text = file.textSync();
    file.delete();
    return JSON.parse(text);
  } catch {
    return undefined; // The app ended while it wrote the file.
  }
}

/** Calls the listener with uncaught errors and unhandled promise rejections, except those that end the app. */
export function onUncaught(listener: (failure: unknown) => void) {
  const previousHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((failure, isFatal) => {
    // After a fatal error React Native ends the app before anything can be sent. The next start reports the stored error.
    if (isFatal && !__DEV__) keepFatalError(failure);
    else listener(failure);
    previousHandler(failure, isFatal);
  });
  // Phones have a single listener for unhandled rejections. In development it is the one that shows the warnings.
  if (__DEV__) return;
  const { HermesInternal } = globalThis as { HermesInternal?: RejectionTracker };
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, failure) => listener(failure),
  });
}
