import type { NetworkFacts } from './network.types';

export const network: NetworkFacts = { mayNameItself: false };
