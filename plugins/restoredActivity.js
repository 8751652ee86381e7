const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const ON_CREATE = /override fun onCreate\(/;

/** The code to insert, the line that it is placed at, and an offset: 0 inserts it before that line, 1 after it. */
const pieces = {
  intent: ['import android.content.Intent', /^import android\.os\.Build$/m, 0],
  newIntent: [
    `  // Until the JavaScript runs, it can learn of a new link only by asking for the activity's intent.
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    ON_CREATE,
    0,
  ],
  restored: [
    `    // A restored activity still has the intent that first opened it. Its link or message has been followed.
    val isFromRecents = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) intent = Intent()`,
    ON_CREATE,
    1,
  ],
  left: [
    `      // Android would end the activity that a link has opened. The JavaScript would run on, and miss the next link.
      if (moveTaskToBack(false)) return`,
    /override fun invokeDefaultOnBackPressed\(/,
    1,
  ],
};

/**
 * Makes the app follow each link and each tapped push message exactly once, even if Android has ended the activity or
 * the whole app in the background.
 */
module.exports = (app) =>
  withMainActivity(app, (config) => {
    for (const [tag, [newSrc, anchor, offset]] of Object.entries(pieces)) {
      const src = config.modResults.contents;
      const merged = CodeGenerator.mergeContents({ tag, src, newSrc, anchor, offset, comment: '//' });
      config.modResults.contents = merged.contents;
    }
    return config;
  });
