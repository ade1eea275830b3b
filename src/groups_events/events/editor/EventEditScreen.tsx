import * as v from 'valibot';

import { envConfig } from '@/core/config/envConfig';
import { navigateTo } from '@/core/routes/navigateTo';
import { formatReading } from '@/core/time/clockReading';
import { ErrorText } from '@/ui/fields/ErrorText';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { type EventTimeName, eventTimes } from './draft.logic';
import { changeEvent } from './openEvent';
import { useEventEditor } from './useEventEditor';

const rules = v.object({ name: v.pipe(v.string(), v.nonEmpty('Name is required')) });

/** Adds an event with all that is chosen, or changes one, which is saved with every change. */
export function EventEditScreen() {
  const { event, unsaved, busy, create, remove, chooseGroups, close } = useEventEditor();
  const time = (ctx: EventTimeName) => {
    const { field, label, ...row } = eventTimes[ctx];
    return (
      <LabelLinkField
        labelText={label}
        linkText={formatReading(event[field], envConfig.reminderDateFormat) || ('empty' in row ? row.empty : '')}
        onPress={() => navigateTo('EVENT_SELECT_TIME_SCREEN', { ctx })}
      />
    );
  };
  return (
    <Screen dark loading={busy}>
      <PageColumn width="form">
        <MirunHeading>Event</MirunHeading>
        <AppForm initialValues={{ name: event.label }} validationSchema={rules} onSubmit={create} unsaved={unsaved}>
          <AppFormField
            name="name"
            inputLabel="Name"
            placeholder="Enter Name"
            value={event.label}
            onChangeText={(label) => changeEvent({ label })}
          />
          {time('startTime')}
          {time('endTime')}
          {time('announceTime')}
          <LabelLinkField
            labelText="Groups"
            linkText={event.selectedGroups?.length ? String(event.selectedGroups.length) : 'Select Groups'}
            onPress={() => void chooseGroups()}
          />
          {time('reminderTime')}
          <ErrorText text={event.problem} />
          {event.eventId === undefined ? (
            <SubmitButton title="Create" />
          ) : (
            <>
              <MirunButton title="Done" onPress={close} />
              <MirunButton title="Remove" kind="danger" onPress={() => void remove()} />
            </>
          )}
        </AppForm>
      </PageColumn>
    </Screen>
  );
}
