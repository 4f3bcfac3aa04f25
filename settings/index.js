// Which settings file a build carries. A customer's build names its own: SETTINGS=/path/to/customer.json npm run build:android
// What the fields mean stands in src/core/buildSettings.d.ts. A real build's `updateServer` needs https.
const path = require('node:path');

exports.settingsFile = () =>
  process.env.SETTINGS
    ? path.resolve(process.env.SETTINGS)
    : path.join(__dirname, process.env.CUSTOMER === 'none' ? 'sample-any-customer.js' : 'sample.json');

/** `sampleHint` is for samples alone. */
const sample = { ...require('./sample.json'), sampleHint: undefined };
const account = { userName: '', cid: '' };

/** What is missing or of another type than in the sample, a line each; whatever is there besides may stay. */
function faults(given, wanted, name) {
  const kind = Array.isArray(wanted) ? 'list' : typeof wanted === 'object' ? 'record' : 'text';
  const isKind = { list: Array.isArray(given), record: given?.constructor === Object, text: typeof given === 'string' };
  if (!isKind[kind]) return [`${name || 'The file'} ${given === undefined ? 'is missing' : `is no ${kind}`}`];
  if (kind === 'list') return given.flatMap((entry, index) => faults(entry, '', `${name}[${index}]`));
  if (kind === 'text') return [];
  return Object.entries(wanted).flatMap(([key, value]) => {
    if (value === undefined || (key === 'reviewAccount' && given[key] === null)) return [];
    return faults(given[key], key === 'reviewAccount' ? account : value, name ? `${name}.${key}` : key);
  });
}

/** Why a build can't be made with the settings that it names: nothing where it can. */
exports.settingsFaults = () => {
  try {
    return faults(require(exports.settingsFile()), sample, '');
  } catch (error) {
    return [error.message.split('\n')[0]];
  }
};
