import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton, type MirunButtonProps } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { useScope } from '../resident/useScope';

interface Props {
  step: 1 | 2 | 3;
  prompt: string;
  next: MirunButtonProps;
  loading?: boolean;
  children: ReactNode;
}

/** A page of a request that staff make for a resident. */
export function CreateStep({ step, prompt, next, loading, children }: Props) {
  const { goBack } = useNavigation();
  const { title } = useScope();
  return (
    <Screen dark headerTitle={title} loading={loading}>
      <PageColumn width="form">
        <View style={styles.heading}>
          <MirunText role="heading" style={textStyles.section}>
            Create Request
          </MirunText>
          <MirunText style={textStyles.small}>{`Step ${step} of 3`}</MirunText>
        </View>
        <MirunText style={textStyles.body}>{prompt}</MirunText>
        {children}
        <View style={styles.buttons}>
          <MirunButton {...next} />
          <MirunButton title="Cancel" kind="quiet" onPress={goBack} />
        </View>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { gap: 12 },
});
