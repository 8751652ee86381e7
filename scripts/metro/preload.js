/**
 * Makes the page request the texts of the chosen language beside the main script. Otherwise they are requested when that has
 * loaded, and the first screen waits for them.
 */
exports.preloadTexts = function preloadTexts({ artifacts }) {
  if (!artifacts) return;
  const fileOf = (language) => artifacts.find(({ filename }) => filename.includes(`/${language}-`)).filename;
  artifacts.push({
    // Expo writes the source of such an artifact into the head of the page.
    type: 'css-external',
    filename: 'texts',
    metadata: {},
    source: `<script>
      {
        const href = localStorage.getItem('language') === 'ar' ? '/${fileOf('ar')}' : '/${fileOf('en')}';
        document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }));
      }
    </script>`,
  });
};
