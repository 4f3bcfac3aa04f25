import { accountArea } from './account';
import { login } from './login';
import { singleSignOn } from './sso';

export default [login, singleSignOn, accountArea];
