import { isUserAnAdmin } from '@/core/access/roles';

/** The servers tell staff from families by the first word; they know the app by the Android word on every platform. */
export function getUserAgent(user?: { role?: string | null } | null) {
  return `${isUserAnAdmin(user?.role) ? 'Mirun_Brantel' : 'Mirun_Tavenor'}Android_v1.1.19`;
}

/** Whose request it is. */
export const authorization = (token: string) => ({ Authorization: `Token token=${token}` });

/** What the servers call this app, on every platform. */
export const getClientType = () => 'android_bran_tel';
