import { loadAsync, type FontSource } from 'expo-font';

/** A font file, and the families that go by it. */
export type FontFace = { file: FontSource; families: string[] };

/** Texts drawn before this has ended keep the phone's own font. */
export const loadFonts = (faces: FontFace[]) =>
  loadAsync(Object.fromEntries(faces.flatMap(({ file, families }) => families.map((name) => [name, file]))));
