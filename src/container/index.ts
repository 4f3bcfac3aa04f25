// Each area registers what it brings when its index is loaded; no other module does anything by being imported.
import './app/InnerActivity';
import './app/Live';
import './app/PartyWarning';
import './app/taskManagement';
import './campaign';
import './community';
import './dues';
import './information';
import './interaction';
import './meeting';
import './members';
import './mine';
import './office';
import './party';
import './shared';
import './study';
