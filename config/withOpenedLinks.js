/**
 * Rewrites the end of `onCreate` in the Android main activity and adds `onNewIntent`, so links are
 * handled both when the app starts and while it runs. In both cases the link is passed to
 * CleverTap and stays in the activity's intent for JavaScript.
 */
const { withMainActivity } = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

/**
 * The old link is dropped before `super.onCreate` and `setInitialUri`, so neither of them sees it.
 */
const ON_CREATE = `
    // When Android restores the app, it passes the last link or message again: drop it.
    val isFromRecentApps = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecentApps) {
      intent.data = null
      intent.replaceExtras(null as Bundle?)
    }
    super.onCreate(null)
    CleverTapRnAPI.setInitialUri(intent.data)
  }

  /** JavaScript may not run yet: it reads the link from the activity's intent when it starts. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    CleverTapRnAPI.setInitialUri(intent.data)
    super.onNewIntent(intent)
  }
`;

/** Makes sure that the app receives each opened link, and receives it once. */
module.exports = function withOpenedLinks(config) {
  return withMainActivity(config, (mod) => {
    const imports = 'import android.content.Intent\nimport com.clevertap.react.CleverTapRnAPI\n';
    const withImports = replaceInTemplate(
      mod.modResults.contents,
      'import android.os.Bundle\n',
      `import android.os.Bundle\n${imports}`,
    );
    // The matched text includes the brace that closes `onCreate`. `ON_CREATE` closes it itself,
    // which lets `onNewIntent` follow as a method of the class.
    mod.modResults.contents = replaceInTemplate(
      withImports,
      '\n    super.onCreate(null)\n  }\n',
      ON_CREATE,
    );
    return mod;
  });
};
