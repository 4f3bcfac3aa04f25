// Which settings file a build carries. A customer's build names its own: SETTINGS=/path/to/customer.json npm run build:android
// What the fields mean stands in src/core/buildSettings.d.ts. A real build's `updateServer` needs https.
const path = require('node:path');

exports.settingsFile = () =>
  process.env.SETTINGS
    ? path.resolve(process.env.SETTINGS)
    : path.join(__dirname, process.env.CUSTOMER === 'none' ? 'sample-any-customer.js' : 'sample.json');
