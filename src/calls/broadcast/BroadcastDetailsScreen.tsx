import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useUnsaved } from '@/core/routes/unsaved';
import { useAppSelector } from '@/core/store/appStore';
import { AppForm } from '@/ui/forms/AppForm';
import { ChoiceField } from '@/ui/forms/ChoiceField';
import { CountedField } from '@/ui/forms/CountedField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { HeaderBar } from '@/ui/headers/parts';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunBackNavigation } from '@/ui/widgets/MirunBackNavigation';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { sendToLabel } from './broadcast.logic';
import { useBroadcastDetails } from './useBroadcastDetails';

const LONGEST_TITLE = 20;

/** What a live broadcast is called, who receives it, and how their TVs announce it. */
export function BroadcastDetailsScreen() {
  const navigation = useNavigation();
  const { loading, starting, start } = useBroadcastDetails();
  const [title, setTitle] = useState('');
  const receivers = useAppSelector(({ broadcast }) => broadcast.selectedSubscribers);
  const behaviours = useAppSelector((state) => state.navigation.broadcast?.selectedNotifyTypes) ?? [];
  const sendTo = sendToLabel(receivers);
  useUnsaved(receivers.length > 0);

  return (
    <Screen
      dark
      loading={loading}
      hideHeader
      renderFixedComponent={() => (
        <HeaderBar height={60}>
          <View style={styles.balance} />
          <MirunText style={styles.title} role="heading">
            Broadcast
          </MirunText>
          <MirunBackNavigation visible onPress={navigation.goBack} style={styles.close} />
        </HeaderBar>
      )}
    >
      <PageColumn width="form">
        <AppForm initialValues={{ title }} onSubmit={() => {}}>
          <CountedField
            name="title"
            inputLabel="Title"
            required
            placeholder="Enter a headline."
            maxLength={LONGEST_TITLE}
            onChangeText={setTitle}
          />
          <ChoiceField
            name="sendTo"
            inputLabel="Send to"
            required
            {...chosenBy(receivers, sendTo)}
            onPress={() => navigateTo('BROADCAST_SEND_TO', { ctx: 'broadcast' })}
          />
          <ChoiceField
            name="notifyTypes"
            inputLabel="Optional Notification Behaviors"
            {...chosenBy(behaviours, 'Enabled')}
            onPress={() => navigateTo('BROADCAST_NOTIFY_TYPE', { ctx: 'broadcast' })}
          />
        </AppForm>
        <MirunButton
          title="Broadcast Now"
          disabled={sendTo === 'None' || !title || starting}
          loading={starting}
          onPress={() => void start(title)}
        />
      </PageColumn>
    </Screen>
  );
}

const chosenBy = (lines: readonly { name: string }[], text: string) => ({
  text: lines.length ? text : '',
  lines,
  link: lines.length ? 'Change' : 'Select',
  placeholder: 'None',
});

const styles = StyleSheet.create({
  // As wide as the icon at the other end, so that the title stands in the middle.
  balance: { width: 40 },
  title: { ...textStyles.strong, color: colors.winter_green_3 },
  close: { paddingRight: 0 },
});
