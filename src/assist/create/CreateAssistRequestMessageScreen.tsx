import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useBusy } from '@/core/routes/useBusy';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';

import { useScope } from '../resident/useScope';
import { tellBriefly, tellDone } from '../shared/actions';
import { createRequest } from './createRequest';
import { CreateStep } from './CreateStep';

/** Some words about it, and the request is made. */
export function CreateAssistRequestMessageScreen() {
  const { assist_tile_id = '', assist_tile_response_id = 0 } = useRouteParams('RESIDENT_CREATE_ASSIST_MESSAGE');
  const { key } = useRoute();
  const navigation = useNavigation();
  const { id: resident_id = '', title } = useScope();
  const [text, setText] = useState('');
  const { busy, cover } = useBusy();
  const close = useClose(3);
  const create = async () => {
    const fields = { resident_id, assist_tile_id, assist_tile_response_id, chat_message_body: text };
    const answer = await cover(createRequest(key, fields));
    if (!answer.ok) {
      tellBriefly(answer, 'Create Assist Request');
      return;
    }
    tellDone('assistRequestCreated', 'Assist Request Created', `An Assist Request was created for ${title}.`);
    if (navigation.isFocused()) navigateTo('RESIDENTS_ASSISTS');
    else close();
  };
  return (
    <CreateStep
      step={3}
      prompt="Add Details (Optional)."
      loading={busy}
      next={{ title: 'Create Request', onPress: () => void create() }}
    >
      <MirunTextbox
        value={text}
        onChangeText={setText}
        accessibilityLabel="Details"
        multiline
        numberOfLines={8}
        maxWidth="100%"
        containerStyle={styles.text}
      />
    </CreateStep>
  );
}

const styles = StyleSheet.create({ text: { marginHorizontal: 0, marginVertical: 0, maxWidth: undefined } });
