const { withMainActivity } = require('expo/config-plugins');

const START = '    super.onCreate(null)\n';
const FORGET = `    // Brought back by the system, it still has the link or message that once opened it.
    if (savedInstanceState != null) intent = android.content.Intent()
`;

/**
 * Android ends apps in the background, and opens them again with what had opened them first: days later the app
 * would follow the same link once more.
 */
module.exports = config =>
  withMainActivity(config, ({ modResults, ...rest }) => {
    const contents = modResults.contents.replace(FORGET, '').replace(START, FORGET + START);
    if (!contents.includes(FORGET))
      throw new Error('The main activity of Android begins otherwise.');
    return { ...rest, modResults: { ...modResults, contents } };
  });
