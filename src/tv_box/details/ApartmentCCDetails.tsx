import { allowsInRoom } from '@/core/access/roomRights';
import { refused } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { useAnswer, wholeLoad } from '@/core/http/useAnswer';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { useBoxesLoad } from '@/dashboard/shared/loads';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

import { ControlCenterDetailsV2 } from './ControlCenterDetailsV2';
import { useOpenBox } from './useOpenBox';

/** One TV box of an apartment or community space. */
export function ApartmentCCDetails() {
  const { room_id = '', switch_id, title } = useRouteParams('APARTMENT_CC_DETAILS');
  // A link leads here too: staff, and who administers somebody who lives there.
  const allowed = useAppSelector((state) => allowsInRoom(state, room_id, ({ admin }) => admin === true));
  const boxes = useAnswer(async () => (allowed ? roomApi.getSwitches(room_id) : refused), room_id, allowed);
  const { busy, cover } = useBusy();
  const box = useOpenBox({
    room_id,
    switch_id,
    boxes: boxes.data?.switches,
    allowed,
    busy,
    home: 'ROOM_INDEX',
    where: 'this room',
  });
  const places = useBoxesLoad();
  return (
    <Screen dark loading={busy} headerTitle={title} goBack>
      <PageColumn>
        {box ? (
          <ControlCenterDetailsV2 {...box} cover={cover} />
        ) : (
          <LoadState load={wholeLoad(boxes, places)} failed="The details can’t be loaded." />
        )}
      </PageColumn>
    </Screen>
  );
}
