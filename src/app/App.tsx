import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { appStore } from '@/core/store/appStore';

import { Root } from './Root';

export const App = () => (
  <Provider store={appStore}>
    <SafeAreaProvider>
      <Root />
    </SafeAreaProvider>
  </Provider>
);
