import { getStateFromPath, type LinkingOptions, type ParamListBase } from '@react-navigation/native';

import { linkScreens } from '@/core/routes/links';

const hosts: string[] = (process.env.EXPO_PUBLIC_LINK_HOSTS ?? '').split(',').filter(Boolean);

/** Older links say "community" and "resident" where today's say "org" and "res". */
export function todaysPath(path: string) {
  const parts = path.split('/');
  if (parts[1] === 'community') parts[1] = 'org';
  if (parts[3] === 'resident') parts[3] = 'res';
  return parts.join('/');
}

export const linkingConfig: LinkingOptions<ParamListBase> = {
  prefixes: ['connect://', ...hosts.map((host) => `https://${host}`)],
  config: { screens: linkScreens as NonNullable<LinkingOptions<ParamListBase>['config']>['screens'] },
  filter: (link) => !link.toLowerCase().includes('/service_plan'),
  getStateFromPath: (path, options) => getStateFromPath(todaysPath(path), options),
};
