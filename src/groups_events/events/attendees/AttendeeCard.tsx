import { StyleSheet, View } from 'react-native';

import type { EventAttendee } from '@/core/records/community';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

/** A resident who was told of an event; a mark says that they came. */
export function AttendeeCard({ attendee }: { attendee: EventAttendee }) {
  const { resident, has_attended_event: came } = attendee;
  const phone = useSizeClass() === 'xs';
  const url = resident.profile_picture?.url;
  return (
    <Card
      rows
      style={[phone ? styles.small : styles.large, came ? null : styles.absent]}
      role="group"
      accessibilityLabel={`${resident.name}, ${came ? 'attended' : 'did not attend'}`}
    >
      <View style={[styles.picture, { height: phone ? 106 : 146 }]}>
        {url ? (
          <MirunImage fills source={{ uri: url }} style={styles.photo} />
        ) : (
          <MirunImage source={appImages.profile_fill} tintColor={colors.winter_green_3} style={styles.person} />
        )}
      </View>
      <MirunText type="medium" numberOfLines={1} style={styles.name}>
        {resident.name}
      </MirunText>
      {came ? (
        <View style={styles.badge}>
          <MirunImage source={appImages.check} tintColor={colors.white} style={styles.check} />
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  small: { width: 140 },
  large: { width: '18%' },
  absent: { opacity: 0.6 },
  picture: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.teal_8 },
  photo: { width: '100%', height: '100%' },
  person: { width: 56, height: 56 },
  name: { ...textStyles.body, paddingHorizontal: 8, paddingVertical: 4, textAlign: 'center' },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  check: { width: 20, height: 20 },
});
