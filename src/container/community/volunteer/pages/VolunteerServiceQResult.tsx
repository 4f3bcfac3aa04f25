import { scanResultPage } from '../../gatherings/pages/ScanResult';
import { volunteerTwin } from '../../gatherings/twins';

export default scanResultPage(volunteerTwin);
