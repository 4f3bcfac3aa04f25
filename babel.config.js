module.exports = function (api) {
  const test = api.env('test');
  // Jest runs no real import(); the plugin turns it into a promise of require().
  return { presets: ['babel-preset-expo'], plugins: test ? ['@babel/plugin-transform-dynamic-import'] : [] };
};
