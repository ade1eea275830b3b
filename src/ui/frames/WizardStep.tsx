import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useUnsaved } from '@/core/routes/unsaved';

import { usePopup } from '../popups/usePopup';
import { MirunButton, type MirunButtonProps } from '../widgets/MirunButton';
import { MirunHeading } from '../widgets/MirunHeading';
import { PageColumn } from './PageColumn';
import { Screen } from './Screen';

interface Props {
  /** Of the whole set-up. */
  title: string;
  heading?: string;
  /** Covers the page while a request runs. */
  loading?: boolean;
  next: MirunButtonProps;
  /** The first step has nothing to go back to. */
  first?: boolean;
  /** What would be lost: the header's chevron then asks, and leaves the whole set-up. */
  unsaved?: boolean;
  /** Leaving leads to the page before, not to the resident's home. */
  leadsBack?: boolean;
  children?: ReactNode;
}

/** One page of a set-up that takes several. */
export function WizardStep({ title, heading, loading, next, first, unsaved, leadsBack, children }: Props) {
  const { goBack } = useNavigation();
  useUnsaved(Boolean(unsaved));
  const { openExitWithoutSavingPopup } = usePopup();
  return (
    <Screen
      headerTitle={title}
      loading={loading}
      onGoBack={unsaved ? () => openExitWithoutSavingPopup(leadsBack ? undefined : 'RESIDENT_INDEX') : undefined}
    >
      <PageColumn width="form" style={styles.page}>
        {heading ? <MirunHeading style={styles.heading}>{heading}</MirunHeading> : null}
        {children}
        <View style={styles.buttons}>
          <MirunButton {...next} />
          {first ? null : <MirunButton title="Back" kind="quiet" onPress={goBack} />}
        </View>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  heading: { fontSize: 24, lineHeight: 32 },
  buttons: { gap: 12, marginTop: 'auto', paddingTop: 8 },
});
