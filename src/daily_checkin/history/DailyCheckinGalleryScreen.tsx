import { useState } from 'react';

import { MirunPictures } from '@/activity_feed/shared/pictures/MirunPictures';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

import { useHistory } from './useHistory';

/** The photos of the last check-ins, day by day; a day without one says why. */
export function DailyCheckinGalleryScreen() {
  const { resident_id = '', daily_check_in_id } = useRouteParams('DAILY_CHECKIN_GALLERY_SCREEN');
  const { load, runs } = useHistory(resident_id, daily_check_in_id);
  const [ind, setInd] = useState(0);
  const run = runs[ind];
  return (
    <Screen dark headerTitle="Daily Check-In Photos">
      {run ? (
        <MirunPictures
          type="dailyCheckIn"
          currImage={{ ind, picture_url: run.picture?.url, photo_status: run.photo_status }}
          dataLength={runs.length}
          onBackArrowPress={() => setInd(ind - 1)}
          onRightArrowPress={() => setInd(ind + 1)}
        />
      ) : (
        <LoadState load={load} failed="The photos can’t be loaded." empty="No photos yet." image="manage_photos_v2" />
      )}
    </Screen>
  );
}
