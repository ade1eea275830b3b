type Properties = Record<string, unknown>;

/** What a build that has an analytics service hands over; without one nothing is recorded. */
interface AnalyticsService {
  setUserProperties(properties: Properties): Promise<void>;
  setDefaultEventParameters(parameters: Properties): Promise<void>;
  logScreenView(parameters: Properties): Promise<void>;
  logEvent(name: string, parameters: Properties): Promise<void>;
}

let service: AnalyticsService | undefined;

export function setAnalyticsService(given: AnalyticsService | undefined) {
  service = given;
}

export const setUserPropertiesHandler = async (properties: Properties) => service?.setUserProperties(properties);
export const setDefaultEventParametersHandler = async (parameters: Properties) =>
  service?.setDefaultEventParameters(parameters);
export const logScreenEventHandler = async (parameters: Properties) => service?.logScreenView(parameters);

/** Doesn't wait: a press must not depend on it. */
export function logEventHandler(name: string, parameters: Properties) {
  service?.logEvent(name, parameters).catch(() => undefined);
}
