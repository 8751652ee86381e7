import { requireOptionalNativeModule } from 'expo';
import { IS_IOS } from './device';
import { whileAskingPermission } from './permissionQuestion';

/**
 * The module of the package expo-speech-recognition. Only apps that show the voice button install this package, because
 * it needs the permission to use the microphone. In other apps `recognizeSpeech` always fails.
 */
interface Recognizer {
  requestPermissionsAsync: () => Promise<{ granted: boolean }>;
  start: (options: { lang: string; interimResults: boolean }) => void;
  abort: () => void;
  addListener: (
    event: 'result' | 'error',
    listener: (event: { results?: { transcript: string }[] }) => void,
  ) => { remove: () => void };
}
const recognizer = requireOptionalNativeModule<Recognizer>('ExpoSpeechRecognition');

export interface SpeechListener {
  /** Called with the phrase recognised so far, again after each further word. */
  onPhrase: (phrase: string) => void;
  /** Called when nothing was understood, or when the app may not listen. */
  onFailure: () => void;
}

/** Milliseconds within which the first word must be recognised on an iPhone, which doesn't report silence itself. */
const TIME_OUT = 3000;

/** Recognises speech until the returned function is called. */
export function recognizeSpeech(lang: string, { onPhrase, onFailure }: SpeechListener) {
  let isStopped = false;
  let silence: ReturnType<typeof setTimeout> | undefined;

  function stop() {
    isStopped = true;
    clearTimeout(silence);
    for (const subscription of subscriptions) subscription.remove();
    recognizer?.abort();
  }
  function fail() {
    if (isStopped) return;
    stop();
    onFailure();
  }
  async function start() {
    if (!recognizer) return fail();
    const { granted } = await whileAskingPermission(recognizer.requestPermissionsAsync());
    if (isStopped) return;
    if (!granted) return fail();
    recognizer.start({ lang, interimResults: true });
    if (IS_IOS) silence = setTimeout(fail, TIME_OUT);
  }

  const subscriptions = recognizer
    ? [
        recognizer.addListener('result', ({ results: [first] = [] }) => {
          clearTimeout(silence);
          if (first) onPhrase(first.transcript);
        }),
        recognizer.addListener('error', fail),
      ]
    : [];
  start().catch(fail);
  return stop;
}
