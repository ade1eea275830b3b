import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { ask } from '@/core/dialogs/ask';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { AppForm } from '@/ui/forms/AppForm';
import { ChoiceField } from '@/ui/forms/ChoiceField';
import type { FormState } from '@/ui/forms/formState';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunMiniModal } from '@/ui/popups/MirunMiniModal';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { HeadlineFields, headlineRules } from '../parts/HeadlineFields';
import { idsIn } from '../shared/notify/notifyTypes.logic';
import { alertLinkLabel, dismissText, getConfirmationText } from './announcement.logic';
import { NameDialog } from './NameDialog';
import { useAnnouncement } from './useAnnouncement';

const schema = v.object({
  ...headlineRules('A title is required'),
  reminderSendToTemp: v.pipe(v.string(), v.nonEmpty('Select a recipient for this announcement.')),
});
const LONGEST_COMMAND = 20;
const ctx = 'special-announcement';

/** Writes an announcement, which is sent at once or kept under a name. */
export function SpecialAnnouncementScreen() {
  const { mode } = useRouteParams('SPECIAL_ANNOUNCEMENT_SCREEN');
  const edits = mode === 'edit';
  const announcement = useAnnouncement(edits);
  const { work, write, changed } = announcement;
  const { spclAnnouncementForm: form = {}, actionCommand: command = '', notifyOptions = [], title: name = '' } = work;
  const { label = '', message = '' } = form;
  const [dialog, setDialog] = useState<'name' | 'send'>();
  const close = () => setDialog(undefined);

  const audience = alertLinkLabel(form);
  const complete = label.trim() !== '' && audience.text !== '';
  const behaviors = notifyOptions.filter(({ id }) => idsIn(work.notifyType).includes(id));

  const saveAs = async (typed: string) => {
    close();
    if (!(await announcement.saveAs(typed))) return;
    const answer = await ask({
      id: 'createSpecialAnnouncementShortcutSuccess',
      heading: 'Quick Announcement Created',
      body: ['Do you want to send this announcement now?'],
      submitTxt: 'Send Announcement Now',
      cancelTxt: 'Don’t Send Announcement',
      type: 'success',
      version: 2,
    });
    if (answer) setDialog('send');
    else announcement.leave();
  };
  return (
    <Screen
      dark
      loading={announcement.busy}
      headerTitle="Send an Announcement"
      onGoBack={() => void announcement.back()}
    >
      <PageColumn width="form">
        {edits ? (
          <View style={styles.name}>
            <MirunText style={textStyles.body}>Quick Announcement:</MirunText>
            <MirunText style={textStyles.strong}>{name}</MirunText>
            <TextButton title="Edit" onPress={() => setDialog('name')} />
          </View>
        ) : null}
        <AppForm
          initialValues={{ title: label, description: message, reminderSendToTemp: audience.text }}
          validationSchema={schema}
          onSubmit={async () => {
            if (await announcement.check()) setDialog('send');
          }}
          unsaved={changed}
        >
          {({ handleSubmit }: FormState<{ title: string; description: string; reminderSendToTemp: string }>) => (
            <>
              <HeadlineFields
                draft={{ title: label, description: message }}
                descriptionPlaceholder="Enter the sub-text for this announcement."
                onChange={({ title = label, description = message }) =>
                  write({ spclAnnouncementForm: { ...form, label: title, message: description } })
                }
              />
              <ChoiceField
                name="reminderSendToTemp"
                inputLabel="Send to"
                required
                {...audience}
                placeholder="Make a selection"
                link={audience.text ? 'Change' : 'Select'}
                onPress={() => navigateTo('SPECIAL_ACCOUNCEMENT_SEND_TO', { ref: 'review', ctx, mode })}
              />
              <ChoiceField
                name="automatedAction"
                inputLabel="Automated Action"
                text={command.length > LONGEST_COMMAND ? `${command.slice(0, LONGEST_COMMAND)}...` : command || 'None'}
                link="Change"
                onPress={() => navigateTo('SPECIAL_ACCOUNCEMENT_AUTOMATED_ACTION', { ctx })}
              />
              <ChoiceField
                name="autoDismissTime"
                inputLabel="Auto Dismiss"
                text={dismissText(work.selectedAutoDismissId)}
                link="Change"
                onPress={() => navigateTo('SPECIAL_ACCOUNCEMENT_AUTO_DISMISS')}
              />
              <ChoiceField
                name="optionalBehavior"
                inputLabel="Optional Behaviors"
                text={behaviors.length ? '' : 'None'}
                lines={behaviors}
                link="Change"
                onPress={() => navigateTo('SPECIAL_ACCOUNCEMENT_NOTIFY_TYPE', { ctx })}
              />
              <MirunButton title="Send Now" disabled={!complete} onPress={handleSubmit} />
            </>
          )}
        </AppForm>
        {edits ? (
          <>
            <MirunButton
              title="Save Changes"
              kind="second"
              disabled={!complete || !changed}
              onPress={() => void announcement.save()}
            />
            <MirunButton title="Cancel" kind="quiet" testID="splAnnShrtctSndCncl" onPress={announcement.leave} />
            <MirunButton
              title="Delete Quick Announcement"
              kind="danger"
              iconName="trash-can"
              onPress={() => void announcement.remove()}
            />
          </>
        ) : (
          <>
            <MirunButton
              title="Create Quick Announcement"
              kind="second"
              disabled={!complete}
              onPress={() => setDialog('name')}
            />
            <MirunText style={textStyles.small}>
              If you think you’ll use this announcement or one like it in the future, create a Quick Announcement for
              easier access.
            </MirunText>
          </>
        )}
      </PageColumn>
      {dialog === 'name' ? (
        <NameDialog
          name={name}
          edits={edits}
          onClose={close}
          onSave={(typed) => {
            if (!edits) return void saveAs(typed);
            close();
            return void announcement.rename(typed);
          }}
        />
      ) : null}
      <MirunMiniModal isVisible={dialog === 'send'} width={500} headerText="Ready to send the announcement?">
        <View style={styles.question}>
          <MirunText style={textStyles.body}>{getConfirmationText(form)}</MirunText>
          <MirunText style={textStyles.body}>{`Title: ${label}`}</MirunText>
          {message ? <MirunText style={textStyles.body}>{`Description: ${message}`}</MirunText> : null}
          <MirunButton
            title="Confirm"
            testID="splAnnShrtctSndSubmit"
            onPress={() => {
              close();
              void announcement.send();
            }}
          />
          <MirunButton title="Cancel" kind="quiet" testID="splAnnShrtctSndCncl" onPress={close} />
        </View>
      </MirunMiniModal>
    </Screen>
  );
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  question: { gap: 12, marginTop: 12 },
});
