import { ok, refuse, type Call, type Route } from '../http/route';
import { appConfig, errorMessages, firmware, newFeatures } from '../texts/appConfig';
import { screenTexts } from '../texts/screens';
import { filtersOf, permissionsOf } from '../texts/roles';

export const appServerRoutes: Route[] = [
  ['GET /get_app_config', 'anyone', ({ service }: Call) => appConfig(service.url)],
  ['GET /get_error_msgs', 'anyone', errorMessages],
  ['GET /get_permissions', 'anyone', ({ input }: Call) => permissionsOf(input.role ?? '')],
  ['GET /get_filters', 'anyone', ({ input }: Call) => filtersOf(input.role ?? '')],
  ['GET /get_feature_config', 'anyone', newFeatures],
  ['GET /cc_fw_config', 'anyone', firmware],
  ['GET /check_update', 'anyone', { update_available: false }],
  [
    'GET /get_prefs_options',
    'anyone',
    ({ input }: Call) => screenTexts[input.screen ?? ''] ?? refuse(404, 'There are no texts for this screen.'),
  ],
  ['POST /login', 'anyone', ok],
  // The analytics server's only address.
  ['POST /api', 'anyone', ok],
];
