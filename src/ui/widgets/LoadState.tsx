import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { Load } from '@/core/http/useAnswer';

import type { ImageName } from '../theme/appImages';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from './MirunButton';
import { MirunText } from './MirunText';
import { StateSign } from './StateSign';
import { TextButton } from './TextButton';

interface Props {
  load: Load;
  /** What couldn't be loaded, as a sentence. */
  failed: string;
  /** What it means that there is nothing. Without it, nothing is said. */
  empty?: string;
  image?: ImageName;
  /** The button that changes the emptiness. */
  children?: ReactNode;
  /** A section of a page rather than all of it. */
  part?: boolean;
}

/** Stands where a list or a section has nothing to show: it still loads, it couldn't, or there is nothing. */
export function LoadState({ load: { loading, failed, reload }, part, ...given }: Props) {
  const retry = () => void reload();
  if (loading) {
    return (
      <View style={part ? styles.part : styles.page} role="progressbar" accessibilityLabel="Loading" aria-busy>
        <ActivityIndicator size={part ? 24 : 'large'} color={part ? colors.winter_green_5 : colors.grey} />
      </View>
    );
  }
  const text = failed ? given.failed : given.empty;
  if (!text) return null;
  if (part) {
    return (
      <View style={styles.part} role={failed ? 'alert' : undefined}>
        <MirunText style={[textStyles.body, styles.text]}>{text}</MirunText>
        {failed ? <TextButton title="Try Again" onPress={retry} /> : given.children}
      </View>
    );
  }
  return (
    <View style={styles.page} role={failed ? 'alert' : undefined}>
      <StateSign image={failed ? undefined : given.image} failed={failed} />
      <MirunText style={[textStyles.message, styles.text, styles.centred]}>{text}</MirunText>
      {failed ? <MirunButton title="Try Again" kind="second" onPress={retry} /> : given.children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, paddingTop: 48 },
  part: { alignItems: 'flex-start', justifyContent: 'center', gap: 4, minHeight: 44 },
  text: { color: colors.gray_2 },
  centred: { textAlign: 'center' },
});
