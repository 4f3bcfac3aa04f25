import { lazyPage } from '../../../navigation/lazyPage';
import { addModalPage } from '../../../navigation/registry';

// The pickers of a task's people. Groups and organisations are chosen on the same pages as for activities.
addModalPage({
  V20TMPersonSelect: { screen: lazyPage(() => require('./pages/V20TMPersonSelect')) },
  V20TMAddGroup: { screen: lazyPage(() => require('../../shared/pages/NewAddGroup')) },
  V20TMAddParty: { screen: lazyPage(() => require('../../shared/pages/NewAddParty')) },
  V20TMAddPartyGroup: { screen: lazyPage(() => require('../../shared/pages/NewAddPartyGroup')) },
  V20TMAddPerson: { screen: lazyPage(() => require('./pages/V20TMAddPerson')) },
});
