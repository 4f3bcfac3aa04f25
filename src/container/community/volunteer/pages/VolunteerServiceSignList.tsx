import { signListPage } from '../../gatherings/pages/SignList';
import { volunteerTwin } from '../../gatherings/twins';

export default signListPage(volunteerTwin);
