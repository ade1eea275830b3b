/*
 * Fills a whole screen with a notice that carries the given name.
 */
import { useNavigation } from '@react-navigation/native';

import { Screen } from '@/ui/frames/Screen';

import { Notice } from './Notice';

/** Stands where a screen is still to come. */
export function PlaceholderScreen({ name }: { name: string }) {
  const navigation = useNavigation();
  // Decides both ways back together: with no earlier screen, the header gets false and the notice
  // no button title.
  const canGoBack = navigation.canGoBack();
  return (
    <Screen dark headerTitle={name} goBack={canGoBack}>
      <Notice
        text={`“${name}” is not built yet.`}
        button={canGoBack ? 'Go Back' : undefined}
        onPress={navigation.goBack}
      />
    </Screen>
  );
}
