const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { settingsFile } = require('./settings');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts = [...new Set([...config.resolver.assetExts, 'ttf'])].filter((kind) => kind !== 'html');
config.resolver.sourceExts.push('html');
// A customer's settings may lie anywhere; the bundler reads no file outside the folders that it knows.
config.watchFolders = [...config.watchFolders, path.dirname(settingsFile())];
config.transformer.babelTransformerPath = require.resolve('./scripts/htmlAsText');

// Modules are evaluated when they are first used, so that starting costs only what the first page needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// The phone picks the file for its screen itself.
const forPhone = process.argv.includes('android');
if (!forPhone) config.transformer.assetPlugins = [require.resolve('./scripts/sharpPictures')];

// What react-native-web leaves empty comes from src/platform/web.
const mended = [
  'Alert',
  'BackHandler',
  'Dimensions',
  'InteractionManager',
  'Keyboard',
  'RefreshControl',
  'ScrollView',
  'TextInput',
];

/** npm run bench adds to the app, or builds others from the same entry. */
function measuredFile(name) {
  const { BENCH } = process.env;
  if (BENCH === 'app' || BENCH === 'pages') return name === '~/dev' && `${BENCH}.tsx`;
  if (BENCH === 'empty' && name === './src/app/start') return 'nothing.ts';
  return BENCH && name === './src/app/App' && `${BENCH}.tsx`;
}

config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'build-settings') return { type: 'sourceFile', filePath: settingsFile() };
  const measured = measuredFile(name);
  if (measured) return { type: 'sourceFile', filePath: path.join(__dirname, 'bench/apps', measured) };
  if (platform === 'android') {
    const part = /\/(Text|ScrollView)\/\1$/.exec(name)?.[1];
    const own = part && path.join(__dirname, `src/platform/Android${part}.tsx`);
    if (own && context.originModulePath !== own) return { type: 'sourceFile', filePath: own };
  }
  if (/\/(Utilities|exports)\/useWindowDimensions$/.test(name)) {
    return { type: 'sourceFile', filePath: path.join(__dirname, 'src/platform/useWindowDimensions.ts') };
  }
  if (platform === 'web') {
    // its own lists reach for the same parts by relative paths
    const origin = context.originModulePath.replaceAll(path.sep, '/');
    const inside = origin.includes('/react-native-web/dist/') && /^\..*\/exports\/(\w+)$/.exec(name);
    const part = (inside || /^react-native-web\/dist\/exports\/(\w+)$/.exec(name))?.[1];
    if (part && mended.includes(part)) {
      return { type: 'sourceFile', filePath: path.join(__dirname, 'src/platform/web', `${part}.tsx`) };
    }
  }
  return context.resolveRequest(context, name, platform);
};
module.exports = config;
