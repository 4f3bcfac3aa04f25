// Each area registers its pages, state and tasks when it is loaded.
import './mine';
import '../dev';
