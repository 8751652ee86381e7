import { loadAsync, type FontSource } from 'expo-font';

/** A font file and the font families that use it. */
export type FontFace = { file: FontSource; families: string[] };

/** Texts rendered before this has resolved keep the phone's default font. */
export const loadFonts = (faces: FontFace[]) =>
  loadAsync(Object.fromEntries(faces.flatMap(({ file, families }) => families.map((name) => [name, file]))));
