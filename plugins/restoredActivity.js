const { withMainActivity } = require('expo/config-plugins');
const insertCode = require('./insertCode');

const ON_CREATE = /override fun onCreate\(/;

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
module.exports = (app) => withMainActivity(app, (config) => insertCode(config, pieces));
