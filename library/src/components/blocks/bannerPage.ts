import type { Language } from '../../i18n';
import type { BannerFonts } from '../../state/app';

type Faces = NonNullable<BannerFonts['ios']>;

const fontFace = ({ name, url }: { name: string; url: string }) =>
  `@font-face { font-family: ${JSON.stringify(name)}; src: url(${JSON.stringify(url)}); }`;

/** Wraps a banner's HTML in a page with the app's language and fonts. */
export const bannerPage = (html: string, faces: Faces = {}, language: Language) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, user-scalable=no">
<style>${Object.values(faces).map(fontFace).join('\n')}</style>
${html}
<script>
(function () {
  function speak() {
    if (!window.setRespectiveLng) return false;
    setRespectiveLng('${language}');
    return true;
  }
  if (!speak()) addEventListener('load', speak);
})();
</script>`;
