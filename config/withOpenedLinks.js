const { withMainActivity } = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

const ON_CREATE = `
    // Android hands the link or the message of the last visit over again when it restores the app.
    val isFromRecentApps = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecentApps) {
      intent.data = null
      intent.replaceExtras(null as Bundle?)
    }
    super.onCreate(null)
    CleverTapRnAPI.setInitialUri(intent.data)
  }

  /** A link may come before the scripts run: they ask for the activity's own intent then. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    CleverTapRnAPI.setInitialUri(intent.data)
    super.onNewIntent(intent)
  }
`;

/** Gives the app each link that it is opened with, and gives it once. */
module.exports = function withOpenedLinks(config) {
  return withMainActivity(config, (mod) => {
    const imports = 'import android.content.Intent\nimport com.clevertap.react.CleverTapRnAPI\n';
    const withImports = replaceInTemplate(
      mod.modResults.contents,
      'import android.os.Bundle\n',
      `import android.os.Bundle\n${imports}`,
    );
    mod.modResults.contents = replaceInTemplate(
      withImports,
      '\n    super.onCreate(null)\n  }\n',
      ON_CREATE,
    );
    return mod;
  });
};
