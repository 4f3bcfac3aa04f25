import { defineArea } from '../../navigation/defineArea';

defineArea('campaign', {
  pages: {},
});
