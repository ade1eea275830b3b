/*
 * Writes out each room with its devices, or a line saying there is none, and colours the devices
 * that isWrong picks, with ports shown one higher than they are stored, so port 0 reads HDMI 1.
 */
import { View } from 'react-native';

import type { sourceDevices } from '@/core/records/rooms';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { devicesOf } from './preconditions.logic';

/**
 * The room argument of isWrong is the position in rooms, not an id; without isWrong nothing is
 * coloured. Ports serve as keys, so they must be unique within a room.
 */
interface Props {
  rooms: sourceDevices;
  /** Which devices are in the way. */
  isWrong?: (device: sourceDevices[number]['devices'][number], room: number) => boolean;
}

/** What is plugged into the TV boxes of an apartment, by room. */
export const SourceDeviceList = ({ rooms, isWrong }: Props) => (
  <View>
    <MirunText style={textStyles.strong}>Current Source Devices:</MirunText>
    {rooms.map((room, index) => (
      <View key={index}>
        <MirunText style={textStyles.body}>{`${room.facility_sub_room?.name ?? ''}:`}</MirunText>
        {devicesOf(room).length ? null : <MirunText style={textStyles.body}>• No Device Available</MirunText>}
        {devicesOf(room).map((device) => (
          <MirunText
            key={device.port}
            style={[textStyles.body, isWrong?.(device, index) ? { color: colors.remote_3 } : null]}
          >
            {`• HDMI ${device.port + 1}: ${device.device_name ?? ''}`}
          </MirunText>
        ))}
      </View>
    ))}
  </View>
);
