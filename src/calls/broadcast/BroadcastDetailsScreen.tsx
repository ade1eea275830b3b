import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { HeaderBar } from '@/ui/headers/parts';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunBackNavigation } from '@/ui/widgets/MirunBackNavigation';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';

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
          <View>
            <AppFormField
              name="title"
              inputLabel="Title"
              required
              placeholder="Enter a headline."
              maxLength={LONGEST_TITLE}
              onChangeText={setTitle}
            />
            <MirunText
              style={[textStyles.small, styles.counter]}
            >{`${LONGEST_TITLE - title.length} characters remaining`}</MirunText>
          </View>
          <ChoiceField
            name="sendTo"
            label="Send to"
            required
            value={sendTo}
            chosen={receivers}
            onPress={() => navigateTo('BROADCAST_SEND_TO', { ctx: 'broadcast' })}
          />
          <ChoiceField
            name="notifyTypes"
            label="Optional Notification Behaviors"
            value={behaviours.length ? 'Enabled' : 'None'}
            chosen={behaviours}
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

interface ChoiceProps {
  name: string;
  label: string;
  required?: boolean;
  value: string;
  chosen: readonly { name: string }[];
  onPress: () => void;
}

/** Shows what was chosen on the screen that it opens. */
const ChoiceField = ({ name, label, required, value, chosen, onPress }: ChoiceProps) => (
  <PressableWithoutFeedback onPress={onPress} accessible={false} tabIndex={-1} role="presentation">
    <AppFormField
      name={name}
      inputLabel={label}
      required={required}
      editable={false}
      textStyle={styles.untouchable}
      placeholder="None"
      value={chosen.length ? value : ''}
      selectedOptions={[...chosen]}
      textLink={chosen.length ? 'Change' : 'Select'}
      onLinkPress={onPress}
    />
  </PressableWithoutFeedback>
);

const styles = StyleSheet.create({
  // As wide as the icon at the other end, so that the title stands in the middle.
  balance: { width: 40 },
  title: { ...textStyles.strong, color: colors.winter_green_3 },
  close: { paddingRight: 0 },
  untouchable: { pointerEvents: 'none' },
  counter: { textAlign: 'right' },
});
