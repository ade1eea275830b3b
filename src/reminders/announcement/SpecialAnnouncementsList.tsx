import { useEffect, useRef } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { reminderApi } from '@/core/api/reminderApi';
import { tellError } from '@/core/dialogs/tell';
import { useAnswer } from '@/core/http/useAnswer';
import type { NotifyChoice } from '@/core/records/notifyOption';
import type { Reminder } from '@/core/records/reminders';
import { navigateTo } from '@/core/routes/navigateTo';
import { failWith } from '@/core/session/failures';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunListItem } from '@/ui/lists/MirunListItem';
import { RowList } from '@/ui/lists/RowList';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { useReloadInView } from '../shared/useReloadInView';
import { workOf } from './announcement.logic';

function useSpecialAnnouncements() {
  const known = useRef(false);
  const { data, ...load } = useAnswer(async (again) => {
    const given = await reminderApi.listReminders(true);
    const answer = given.status === 404 ? { ok: true as const, data: { reminders: [] } } : given;
    // Without a list, the page itself says that it is missing.
    if (!answer.ok && known.current && !again)
      tellError(`Not able to load list of special announcements.${answer.data.error ?? ''}`);
    known.current ||= answer.ok;
    return answer;
  });
  useReloadInView('SPECIAL_ANNOUNCEMENT_UPDATED', load.reload);
  return { data, load };
}

async function loadNotPrefs() {
  const answer = await appServerApi.getPrefsOptions<Pick<NotifyChoice, 'notifyOptions'>>('announcement');
  if (answer.ok) dispatch(navigationActions.setSpecialAnnouncement({ notifyOptions: answer.data.notifyOptions }));
  else failWith('Error loading prefs/options.', loadNotPrefs);
}

function pick(listed: Reminder) {
  dispatch(navigationActions.setSpecialAnnouncement(workOf(listed)));
  navigateTo('SPECIAL_ANNOUNCEMENT_SCREEN', { mode: 'edit' });
}

/** Announcements that were saved under a name, to be sent again. */
export function SpecialAnnouncementsList() {
  const { data, load } = useSpecialAnnouncements();
  useEffect(() => void loadNotPrefs(), []);
  const rows = data?.reminders ?? [];
  return (
    <Screen dark headerTitle="Send an Announcement">
      <PageColumn width="form">
        {data ? (
          <MirunText style={textStyles.body}>
            {rows.length
              ? 'Create a new announcement or select from the Quick Announcements below.'
              : 'To get started, create a new announcement.'}
          </MirunText>
        ) : null}
        <MirunButton
          title="New Announcement"
          imgName={appImages.add_circle}
          onPress={() => navigateTo('SPECIAL_ANNOUNCEMENT_SCREEN')}
        />
        {rows.length ? (
          <>
            <MirunText style={textStyles.section} role="heading">
              Quick Announcements
            </MirunText>
            <Card rows>
              <RowList
                rows={rows}
                keyOf={({ id }) => String(id)}
                label="Quick Announcements"
                renderRow={(record) => (
                  <MirunListItem heading={record.title} linkText="Select" hideBSep onPress={() => pick(record)} />
                )}
              />
            </Card>
          </>
        ) : (
          <LoadState load={load} failed="The Quick Announcements can’t be loaded." part />
        )}
      </PageColumn>
    </Screen>
  );
}
