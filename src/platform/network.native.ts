import NetInfo from '@react-native-community/netinfo';

import type { Network } from './network.types';

let offline = false;
NetInfo.addEventListener(({ isConnected }) => {
  offline = isConnected === false;
});

export const network: Network = {
  mayNameItself: true,
  isOffline: () => offline,
  onReturn(listener) {
    let online = true;
    return NetInfo.addEventListener(({ isConnected }) => {
      if (isConnected && !online) listener();
      online = isConnected !== false;
    });
  },
  onPageEnd() {},
  outlivingPage: {},
};
