import type { SpeechListener } from './speech';

/** Not in TypeScript's DOM types, because not all browsers have it. */
interface Recognition {
  lang: string;
  interimResults: boolean;
  onresult: ((event: { results: { transcript: string }[][] }) => void) | null;
  onerror: (() => void) | null;
  start: () => void;
  abort: () => void;
}
type Browser = Partial<Record<'SpeechRecognition' | 'webkitSpeechRecognition', new () => Recognition>>;

export function recognizeSpeech(lang: string, { onPhrase, onFailure }: SpeechListener) {
  const { SpeechRecognition, webkitSpeechRecognition: Recognizer = SpeechRecognition } = window as Browser;
  if (!Recognizer) {
    const failure = setTimeout(onFailure);
    return () => clearTimeout(failure);
  }
  const recognition = Object.assign(new Recognizer(), { lang, interimResults: true });
  recognition.onresult = ({ results: [[first]] }) => onPhrase(first.transcript);
  recognition.onerror = onFailure;
  recognition.start();
  return () => {
    recognition.onresult = recognition.onerror = null;
    recognition.abort();
  };
}
