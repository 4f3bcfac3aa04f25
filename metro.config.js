const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { settingsFile } = require('./settings');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts = [...new Set([...config.resolver.assetExts, 'ttf', 'html'])];

// What react-native-web leaves empty comes from src/platform/web.
const mended = ['Alert', 'BackHandler', 'Keyboard', 'RefreshControl'];

config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'build-settings') return { type: 'sourceFile', filePath: settingsFile() };
  if (platform === 'web') {
    const part = /^react-native-web\/dist\/exports\/(\w+)$/.exec(name)?.[1];
    if (part && mended.includes(part)) {
      return { type: 'sourceFile', filePath: path.join(__dirname, 'src/platform/web', `${part}.tsx`) };
    }
  }
  return context.resolveRequest(context, name, platform);
};
module.exports = config;
