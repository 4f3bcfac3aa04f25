// The sample build for no customer: the sign-in page asks for the customer number first.
const sample = require('./sample.json');

module.exports = {
  ...sample,
  environments: {
    pro: { ...sample.environments.pro, server: 'http://REPLACE_SERVER', im: '', appName: 'REPLACE_APP_NAME', cid: '' },
  },
};
