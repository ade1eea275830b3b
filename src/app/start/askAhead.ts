import { isUserAnAdmin } from '@/core/access/roles';
import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { apiRoutes } from '@/core/http/apiRoutes';
import { apiClient, appServerClient } from '@/core/http/clients';
import type { Id } from '@/core/records/common';
import type { authUser } from '@/core/records/user';

const { client, dashboard, internal } = apiRoutes;

/**
 * Asks for what the first screens need while the profile is still on its way. Whoever loads it later gets these answers;
 * if the community is another one by then, or a request failed, they ask as ever. Who starts with the search for a resident
 * needs no list of them.
 */
export function askAhead({ role = '' }: authUser, facility_id: Id, searches: boolean) {
  const ofStaff = searches ? [] : [dashboard.residents, dashboard.rooms];
  for (const route of [
    ...(isUserAnAdmin(role) ? ofStaff : [client.residents]),
    dashboard.get_config_details,
    dashboard.get_package_feature_details,
    dashboard.facility_v2,
  ])
    apiClient.askAhead(route, { facility_id });
  appServerClient.askAhead(client.get_permissions, { role: envConfig.rolesMap[role] ?? role });
  appServerClient.askAhead(dashboard.get_filters, { role });
  appServerClient.askAhead(internal.get_feature_config, { version: runtime.version });
}
