import { analyticsClient } from '@/core/http/clients';

export interface AnalyticsEvent {
  name: string;
  data: object;
}

export const analyticsApi = {
  registerDevice: (events: AnalyticsEvent[], token: string) => analyticsClient.postData('/api', events, {}, token),
  postEvent: (events: AnalyticsEvent[]) => analyticsClient.postData('/api', events),
};
