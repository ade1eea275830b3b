import { StyleSheet } from 'react-native';

import { useAnswer } from '@/core/http/useAnswer';
import { sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { useAppSelector } from '@/core/store/appStore';
import { apmtSelector } from '@/core/store/room';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { servicePlanApi } from '../shared/servicePlanApi';
import { Fact } from './Fact';

/** Whose membership the user owns, and with which TV boxes. */
export function AccountInformation() {
  const residents = useAppSelector(({ resident }) => resident.residents);
  return residents
    .filter(({ primary_admin }) => primary_admin)
    .map((resident) => <Membership key={resident.id} resident={resident} />);
}

function Membership({ resident }: { resident: LinkedResident }) {
  const email = useAppSelector(({ user }) => user.profile?.email);
  const home = useAppSelector(({ room }) => apmtSelector(room, resident.room_id ?? ''));
  const { data, ...load } = useAnswer(() => servicePlanApi.getMembershipDetails(resident.id), resident.id);
  const roomOf = (id: string | undefined) =>
    home?.facility_sub_room_switches.find(({ facility_sub_room }) => sameId(facility_sub_room.id, id))
      ?.facility_sub_room.name;
  return (
    <Card style={styles.card}>
      <MirunText role="heading" style={textStyles.section}>
        Account Information
      </MirunText>
      <Fact label="Primary Admin’s Email:" value={email ?? ''} />
      <Fact label="TV User:" value={resident.name} />
      {data ? null : <LoadState part load={load} failed="The TV boxes can’t be loaded." />}
      {data?.data.map(({ switch_id, switch_pin, facility_sub_room_id }, index) => {
        const room = roomOf(facility_sub_room_id);
        return (
          <Fact
            key={switch_id}
            label={`Device ${index + 1}${room ? ` (${room})` : ''}:`}
            value={`Console ID: ${switch_pin ?? ''}`}
          />
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
