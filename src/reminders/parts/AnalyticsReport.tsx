import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { appServerApi } from '@/core/api/appServerApi';
import { tellError } from '@/core/dialogs/tell';
import { useAppSelector } from '@/core/store/appStore';
import { MirunModal } from '@/ui/frames/MirunModal';
import { MirunWebView } from '@/ui/media/MirunWebView';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { MirunButton } from '@/ui/widgets/MirunButton';

/** The reports of the app server: on the community's reminders, or on one. */
const questions = { all: 112, one: 113 };

/** Opens what became of all reminders of the community, or of one. */
export function AnalyticsReport({ reminderId }: { reminderId?: string }) {
  const { device, width, height } = useAppSelector(({ layout }) => layout);
  const [url, setUrl] = useState('');
  const [asking, setAsking] = useState(false);
  const open = async () => {
    setAsking(true);
    const answer = await appServerApi.getReportUrl(
      'question',
      { question: reminderId ? questions.one : questions.all },
      reminderId ? { reminderid: reminderId } : {},
    );
    setAsking(false);
    if (answer.ok && typeof answer.data.url === 'string') setUrl(answer.data.url);
    else tellError('Unable to retrieve analytics.');
  };
  const close = () => setUrl('');
  return (
    <AccessControl permission={{ role: 'reminder_analytics' }}>
      <MirunButton
        title="View Analytics"
        kind="second"
        style={device === 'xs' ? null : styles.button}
        loading={asking}
        onPress={() => void open()}
      />
      <MirunModal
        isVisible={url !== ''}
        onBackdropPress={close}
        accessibilityLabel="Analytics"
        containerStyle={{ width: width * 0.95, maxWidth: '100%', height: height * 0.9, padding: 12 }}
      >
        <View style={styles.bar}>
          <CloseIcon onPress={close} />
        </View>
        <View style={styles.page}>
          <MirunWebView url={url} />
        </View>
      </MirunModal>
    </AccessControl>
  );
}

const styles = StyleSheet.create({
  // Over what else begins at the left.
  button: { alignSelf: 'flex-start' },
  bar: { alignItems: 'flex-end' },
  page: { flex: 1 },
});
