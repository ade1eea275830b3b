import { View } from 'react-native';

import { getTimeZoneFromCommunity } from '@/core/time/community';
import { useMinutes } from '@/core/time/useMinutes';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

/** Says whose clock the times follow. */
export const CurrentResidentTimeZone = ({ resident_name }: { resident_name: string }) => (
  <View>
    <MirunText style={textStyles.small}>{`Date and time are based on ${resident_name}’s time zone.`}</MirunText>
    <MirunText style={textStyles.small}>
      {'It is currently: '}
      <MirunText type="semibold" style={{ color: textStyles.body.color }}>
        {`${useMinutes().toFormat('ccc, MMM d, hh:mm a')} (${getTimeZoneFromCommunity() ?? ''})`}
      </MirunText>
    </MirunText>
  </View>
);
