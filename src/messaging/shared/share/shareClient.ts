import { isUserAnAdmin } from '@/core/access/roles';
import type { AnalyticsEvent } from '@/core/api/analyticsApi';
import type { ManagingFacility } from '@/core/api/clientApi';
import { envConfig } from '@/core/config/envConfig';
import type { EnvName } from '@/core/config/runtime';
import { getFormData } from '@/core/forms/formData';
import { apiRoutes } from '@/core/http/apiRoutes';
import { createClient, type Query } from '@/core/http/createClient';
import type { ServerResponse } from '@/core/http/serverResponse';
import { authorization, getUserAgent } from '@/core/http/userAgent';
import type { Id } from '@/core/records/common';
import type { favDevice } from '@/core/records/favourites';
import type { LinkedResident, Resident, ResidentRelation } from '@/core/records/residents';
import type { controlCenter } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';

const { client: users, chat, control, dashboard, favourite, resident } = apiRoutes;

interface Asker {
  accessToken: string;
  role: UserRole | undefined;
  env: EnvName;
}

/** The requests of one share: they stay those of the user who shares, and may concern another community than the app's. */
export function createShareClient({ accessToken, role, env }: Asker) {
  const headers = async () => ({ 'User-Agent': getUserAgent({ role }), ...authorization(accessToken) });
  const main = createClient({ baseURL: envConfig[env].api_base_url, headers });
  const analytics = createClient({ baseURL: envConfig[env].analytics_base_url, headers });
  const getData = <Data>(path: string, query?: Query) => main.send<Data>({ method: 'get', path, query });
  const postData = <Data>(path: string, fields: Record<string, unknown>, signal?: AbortSignal) =>
    main.send<Data>({ method: 'post', path, body: getFormData(fields), options: { signal } });

  return {
    getFacilities: () => getData<ManagingFacility[]>(users.managing_facilities_v2),
    async getResidents(facility_id: Id, ownRole: UserRole | undefined): Promise<ServerResponse<LinkedResident[]>> {
      if (isUserAnAdmin(ownRole)) {
        const answer = await getData<{ residents?: Resident[] }>(dashboard.residents, { facility_id });
        return answer.ok ? { ...answer, data: answer.data.residents ?? [] } : answer;
      }
      const answer = await getData<{ data?: ResidentRelation[] }>(users.residents, { facility_id });
      if (!answer.ok) return answer;
      const links = answer.data.data ?? [];
      return {
        ...answer,
        data: links.flatMap(({ resident: linked, control_tv }) => (linked ? { ...linked, control_tv } : [])),
      };
    },
    /** Finds or opens the chat of the user and the resident. */
    getChatRoom: (facility_id: Id, contact_ids: Id) =>
      postData<{ id?: Id }>(chat.res_room_id, { facility_id, contact_ids }),
    getRoomSwitches: (resident_id: Id) => getData<{ switches?: controlCenter[] }>(resident.switches, { resident_id }),
    async hasRoku(switchIds: readonly Id[]) {
      const answers = await Promise.all(
        switchIds.map((switch_id) =>
          getData<{ Device?: favDevice[] }>(favourite.favs_per_switch, { switch_id, fav_type: 'Device' }),
        ),
      );
      return answers.some((answer) => answer.ok && answer.data.Device?.some(({ brand }) => brand === 'Roku'));
    },
    sendMessage: (fields: Record<string, unknown>, signal: AbortSignal) =>
      postData<{ chat_message_id?: Id }>(chat.send_message, fields, signal),
    sendCommand: (facility_id: Id, switch_id: Id, link: string) =>
      postData(control.command, {
        facility_id,
        payload: JSON.stringify({ data: { type: link }, command: 'search', switch_id }),
        switch_id,
      }),
    postAnalyticsData: (event: AnalyticsEvent) => analytics.send({ method: 'post', path: '/api', body: event }),
  };
}

export type ShareClient = ReturnType<typeof createShareClient>;
