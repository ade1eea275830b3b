/*
 * Signs a user in from the token in the route, with nothing to fill in, and shows a waiting page
 * meanwhile. One effect starts the sign-in, the other watches for its failure. The two are linked
 * only by the login error: the result of `Authenticate` is not awaited here, and a failure arrives
 * through `useLoginError`.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { log } from '@/core/logging/log';
import { routeNames } from '@/core/routes/routeNames';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { loadAppConfig } from '@/core/session/appConfig';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { Authenticate, showLoginError } from './authenticate';
import { useLoginError } from './useLoginError';

/** Signs in with the token of a link; whatever fails is told by the sign-in screen. */
export function AuthenticateScreen() {
  const { token } = useRouteParams('AUTHENTICATE');
  const navigation = useNavigation();
  // Reduced to a boolean so that a change from one error text to another does not run the redirect
  // again.
  const failed = Boolean(useLoginError());

  // Runs again if the screen gets another token. A missing token is reported as a login error too,
  // so it ends on the sign-in screen like a refused one.
  useEffect(() => {
    void loadAppConfig();
    if (token) {
      log.debug('Auto Signin in Action....');
      void Authenticate({ kind: 'link', value: token });
    } else {
      log.error('No token present in URL');
      showLoginError('Error reaching the servers. Please contact admin.');
    }
  }, [token]);

  // `popTo` returns to a sign-in screen already in the stack, or else puts one in place of this
  // screen, so going back does not lead to the waiting page.
  useEffect(() => {
    if (!failed) return;
    log.error('LoginFail , redirecting to Sign-in screen');
    navigation.dispatch(StackActions.popTo(routeNames.SIGNIN));
  }, [failed, navigation]);

  return (
    <View style={styles.page}>
      <MirunImage source={appImages.logo} style={styles.logo} />
      <MirunText style={textStyles.message}>Authenticating...</MirunText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: colors.bodyBackground },
  logo: { width: 200, height: 160 },
});
