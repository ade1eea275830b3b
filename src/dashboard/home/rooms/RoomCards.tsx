import { useBus } from '@/core/bus/useBus';
import { loadBoxes } from '@/core/community/loadCommunity';
import { ask } from '@/core/dialogs/ask';
import { useAnswer } from '@/core/http/useAnswer';
import { sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { useStoreLoad } from '@/core/store/useStoreLoad';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';

import { useLoad } from '../useLoad';
import { chimeEnded, loadFindRemoteTexts } from './findRemote';
import { loadControlCenters, loadHubSettings, noteAudioInput } from './loadBoxes';
import { RoomCard } from './RoomCard';

interface RemoteReport {
  command: string;
  data?: { op?: string };
}

function onRemoteReport(report: RemoteReport | undefined) {
  if (report?.command !== 'find_remote') return;
  const op = report.data?.op?.toLowerCase();
  if (op === 'button_pressed' || op === 'chime_stopped') chimeEnded();
  if (op === 'button_pressed') {
    void ask({
      heading: 'Someone pressed a button on the VelmoraTV remote.',
      statusVersion: true,
      duration: 3000,
      id: 'remoteBtnPressed',
    });
  }
}

/** Some boxes write the type small. */
const remoteReports = { RR_MESSAGE: onRemoteReport, rr_message: onRemoteReport };

const hasApartment = ({ room_id }: LinkedResident) => Boolean(room_id) && !sameId(room_id, '0');

/** The rooms of the resident's apartment that have a TV box: how each is, and what can be done there. */
export function RoomCards({ residentId, staff, refresh }: HomeSectionProps) {
  const resident = useAppSelector(({ resident: state }) => residentSelector(state, residentId));
  const roomId = resident?.room_id;
  const places = useAppSelector(({ room }) => room.apmtSwitchesMap[roomId ?? '']?.facility_sub_room_switches);
  const { data: remoteTexts } = useAnswer(loadFindRemoteTexts);
  useLoad(async (stillWanted) => (roomId ? loadControlCenters(residentId, stillWanted) : undefined), roomId, refresh);
  useLoad(
    (stillWanted) => loadHubSettings(residentId, roomId, stillWanted),
    places?.map(({ facility_sub_room }) => facility_sub_room.id).join(),
    refresh,
  );
  useBus({
    ...remoteReports,
    HUBSETTING_UPDATED: (change) => noteAudioInput(change?.id, change?.data?.video_call_audio_input),
  });
  // Rooms that are known of an apartment that the resident has left say nothing about the new one.
  const load = useStoreLoad(loadBoxes, ({ status }) => status.roomSwitchesStatus);
  if (!resident) return null;
  if (!places && (load.loading || load.failed) && hasApartment(resident)) {
    return (
      <Card>
        <LoadState part load={load} failed="The rooms can’t be loaded." />
      </Card>
    );
  }
  return places?.map((place) => (
    <RoomCard
      key={place.facility_sub_room.id}
      place={place}
      resident={resident}
      staff={staff}
      remoteTexts={remoteTexts}
    />
  ));
}
