/** A font file's address, and the families that go by it. */
export type FontFace = { file: string; families: string[] };

/**
 * Declares the families; a browser loads a file when a text first needs it.
 * Until then a similar font of the device stands in, by a first rule of the same name.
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
