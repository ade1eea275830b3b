import { ok, refuse, type Call, type Route } from '../http/route';
import { appConfig, errorMessages, firmware, newFeatures } from '../texts/appConfig';
import { filtersOf } from '../texts/roles';
import { screenTexts } from '../texts/screens';
import { rolePermissions } from '../world/people';

/** "#{SITE}" stands for the pages of who has the service at home. */
const screenText = ({ input, service, world }: Call): unknown => {
  const text = screenTexts[input.screen ?? ''] ?? refuse(404, 'There are no texts for this screen.');
  const home = world.communities.find({ name: 'VelmoraTV at Home' }) ?? world.communities.all()[0]!;
  return JSON.parse(JSON.stringify(text).replaceAll('#{SITE}', `${service.url}/org/${home.id}`));
};

export const appServerRoutes: Route[] = [
  ['GET /get_app_config', 'anyone', ({ service }: Call) => appConfig(service.url)],
  ['GET /get_error_msgs', 'anyone', errorMessages],
  ['GET /get_permissions', 'anyone', ({ world, input }: Call) => rolePermissions(world, input.role ?? '')],
  ['GET /get_filters', 'anyone', ({ input }: Call) => filtersOf(input.role ?? '')],
  ['GET /get_feature_config', 'anyone', newFeatures],
  ['GET /cc_fw_config', 'anyone', firmware],
  ['GET /check_update', 'anyone', { update_available: false }],
  ['GET /get_prefs_options', 'anyone', screenText],
  ['POST /login', 'anyone', ok],
  // The analytics server's only address.
  ['POST /api', 'anyone', ok],
];
