import type { Plugin } from 'vite';

const compile = 'compiledStyles = compileAndInsertAtomic(styleObj);';
const find = 'var compiledStyle = staticStyleMap.get(style);';

/**
 * react-native-web writes the rules of every style sheet when its module starts, those of all screens and
 * dialogs that nobody has opened among them. Here a style gets its rules when something is drawn with it.
 */
export const styles = (): Plugin => ({
  name: 'styles',
  transform: {
    filter: { id: /react-native-web.dist.exports.StyleSheet.index\.js$/ },
    handler(source) {
      if (!source.includes(compile) || !source.includes(find))
        throw new Error('StyleSheet of react-native-web has changed: adapt web_bundle/styles.ts.');
      const code = source
        .replace(compile, 'compiledStyles = () => compileAndInsertAtomic(styleObj);')
        .replace(
          find,
          `${find} if (typeof compiledStyle === 'function') staticStyleMap.set(style, (compiledStyle = compiledStyle()));`,
        );
      return { code };
    },
  },
});
