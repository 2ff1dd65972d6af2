module.exports = api => {
  const forWeb = api.caller(caller => caller?.platform === 'web');
  if (!forWeb) return { presets: ['babel-preset-expo'] };
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // The native half of every worklet is dead weight in a browser.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
  };
};
