// Each area registers its pages, state and tasks when it is loaded.
import './app/taskManagement';
import './information';
import './interaction';
import './mine';
import '../dev';
