import { lazyPage } from '../../../navigation/lazyPage';
import { addModalPage } from '../../../navigation/registry';

// The pickers of a task's people. Groups and organisations are chosen on the same pages as for activities.
addModalPage({
  V20TMPersonSelect: { screen: lazyPage(() => require('../../../component/pickers/pages/V20TMPersonSelect')) },
  V20TMAddGroup: { screen: lazyPage(() => require('../../../component/pickers/pages/NewAddGroup')) },
  V20TMAddParty: { screen: lazyPage(() => require('../../../component/pickers/pages/NewAddParty')) },
  V20TMAddPartyGroup: { screen: lazyPage(() => require('../../../component/pickers/pages/NewAddPartyGroup')) },
  V20TMAddPerson: { screen: lazyPage(() => require('../../../component/pickers/pages/V20TMAddPerson')) },
});
