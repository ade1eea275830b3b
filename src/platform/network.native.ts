import NetInfo from '@react-native-community/netinfo';

import type { Network } from './network.types';

export const network: Network = {
  mayNameItself: true,
  onReturn(listener) {
    let online = true;
    NetInfo.addEventListener(({ isConnected }) => {
      if (isConnected && !online) listener();
      online = isConnected !== false;
    });
  },
  onPageEnd() {},
  outlivingPage: {},
};
