import { getPathFromState, getStateFromPath, type LinkingOptions, type ParamListBase } from '@react-navigation/native';

import { linkScreens } from '@/core/routes/links';

import { heldByPath, ownParams, todaysPath } from './paths.logic';

type Linking = LinkingOptions<ParamListBase>;

const hosts: string[] = (process.env.EXPO_PUBLIC_LINK_HOSTS ?? '').split(',').filter(Boolean);

export const linkingConfig: Linking = {
  prefixes: ['connect://', ...hosts.map((host) => `https://${host}`)],
  config: { screens: linkScreens as NonNullable<Linking['config']>['screens'] },
  filter: (link) => !link.toLowerCase().includes('/service_plan'),
  /** The path needs every parameter that it names; the query tells only what no navigator knows. */
  getPathFromState(state, options) {
    const [path = ''] = getPathFromState(state, options).split('?');
    const [, query] = getPathFromState(ownParams(state), options).split('?');
    return query ? `${path}?${query}` : path;
  },
  /** A screen without a path of its own gives way to the nearest one above it, as after a reload in the browser. */
  getStateFromPath(link, options) {
    for (let path = todaysPath(link); path; path = path.slice(0, Math.max(0, path.lastIndexOf('/')))) {
      const state = getStateFromPath(path, options);
      if (state) return heldByPath(state);
    }
    return undefined;
  },
};
