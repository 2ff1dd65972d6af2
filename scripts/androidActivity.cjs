const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins');

const START = '    super.onCreate(null)\n';
const FORGET = `    // Brought back by the system, it still has the link or message that once opened it.
    if (savedInstanceState != null) intent = android.content.Intent()
`;

/**
 * Android ends apps in the background, and opens them again with what had opened them first: days later the app
 * would follow the same link once more.
 */
const withoutOldIntent = config =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const contents = modResults.contents.replace(FORGET, '').replace(START, FORGET + START);
    if (!contents.includes(FORGET))
      throw new Error('The main activity of Android begins otherwise.');
    return { ...rest, modResults: { ...modResults, contents } };
  });

/** Text size and bold text, display size, language, and a keyboard that is connected. */
const CHANGES = [
  'fontScale',
  'fontWeightAdjustment',
  'density',
  'locale',
  'layoutDirection',
  'navigation',
];

/** For changes that it doesn't name, Android makes the activity anew, and all that is open in it is gone. */
const keptInChanges = config =>
  withAndroidManifest(config, result => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(result.modResults);
    const named = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...named, ...CHANGES])].join('|');
    return result;
  });

module.exports = config => keptInChanges(withoutOldIntent(config));
