/** The URL of a font file and the font families that use it. */
export type FontFace = { file: string; families: string[] };

/**
 * Declares the font families. A browser downloads a file when a text first needs it. Until then a similar
 * font of the device is used, declared under the same name.
 */
export async function loadFonts(faces: FontFace[]) {
  const rules = faces.flatMap(({ file, families }) =>
    families.map(
      (name) =>
        `@font-face{font-family:"${name}";src:local("Arial"),local("Roboto")}` +
        `@font-face{font-family:"${name}";src:url(${file});font-display:swap}`,
    ),
  );
  globalThis.document?.head.append(
    Object.assign(document.createElement('style'), { textContent: rules.join('') }),
  );
}
