import { defineArea } from '../../navigation/defineArea';

defineArea('community', {
  pages: {},
});
