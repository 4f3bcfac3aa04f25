import { signListPage } from '../../gatherings/pages/SignList';
import { massesTwin } from '../../gatherings/twins';

export default signListPage(massesTwin);
