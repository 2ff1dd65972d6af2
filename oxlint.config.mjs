// Values are imported only from folders further down in this list; types from anywhere.
const order = [
  'app/root',
  'organizations',
  'stats_screens',
  'quizzes',
  'playlists',
  'home',
  'creation',
  'sharing',
  'feeds',
  'questions',
  'intro_pipeline',
  'video_editor',
  'media',
  'app/flows',
  'stats_data',
  'content',
  'accounts',
  'ui',
  'app/core',
  'platform',
  'assets',
];

// These have one place each: ui/text, ui/modal and platform/os.
const framework = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'Platform', 'Modal'],
  message: 'Use Text and Input of ui/text, Modal of ui/modal, the flags of platform/os.',
};

// Web builds, where unused code is left out, lose all of its exports but the default one.
const workflows = {
  name: 'redux-saga',
  importNames: ['CANCEL', 'buffers', 'channel', 'eventChannel', 'END'],
  message: 'Use CANCEL of app/core/workflows, effects of typed-redux-saga.',
};

const folderRule = (folder, index) => ({
  files: [`src/${folder}/**`],
  rules: {
    'typescript/no-restricted-imports': [
      'error',
      {
        paths: [framework, workflows],
        patterns:
          index === 0
            ? []
            : [
                {
                  allowTypeImports: true,
                  group: order
                    .slice(0, index)
                    .flatMap(above => [`@/${above}/**`, `**/../${above}/**`]),
                  message: `${folder} stands below this folder: turn the link round (ARCHITECTURE.md).`,
                },
              ],
      },
    ],
  },
});

const off = { 'typescript/no-restricted-imports': 'off' };

export default {
  plugins: ['typescript', 'react', 'import', 'unicorn', 'oxc'],
  categories: { correctness: 'error' },
  ignorePatterns: ['node_modules', '.local', 'dist', 'test-results'],
  rules: {
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'typescript/no-explicit-any': 'error',
    'no-console': 'error',
  },
  overrides: [
    ...order.map(folderRule),
    {
      files: [
        'scripts/**',
        'backend/**',
        'e2e/**',
        '*.mjs',
        'src/app/core/tracking/consoleLines.ts',
      ],
      rules: { 'no-console': 'off' },
    },
    { files: ['src/ui/text/*.tsx', 'src/platform/os.ts'], rules: off },
    // Tests put the real store together, whatever folder they test.
    { files: ['src/**/*.test.ts', 'src/**/*.test.tsx', 'src/test/**'], rules: off },
    { files: ['e2e/**'], rules: { 'no-empty-pattern': 'off', 'react/rules-of-hooks': 'off' } },
  ],
};
