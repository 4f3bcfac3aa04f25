import { scanResultPage } from '../../gatherings/pages/ScanResult';
import { massesTwin } from '../../gatherings/twins';

export default scanResultPage(massesTwin);
