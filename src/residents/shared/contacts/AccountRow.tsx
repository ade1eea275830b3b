import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Resident } from '@/core/records/residents';
import type { InvitedUser } from '@/core/records/user';
import { readablePhone } from '@/core/text/phoneNumber';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { ProfileImage } from '@/ui/widgets/ProfileImage';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { isPending } from './contacts.logic';

interface Props {
  user: InvitedUser;
  /** It is the signed-in user's own. */
  own?: boolean;
  role?: string;
  /** Whom a family account is linked to. */
  residents?: readonly Resident[];
  /** Opens the account. */
  onPress?: () => void;
  /** What can be done without opening it. */
  action?: ReactNode;
}

const CUT = 20;
const cut = (text: string) => (text.length > CUT ? `${text.slice(0, CUT)}...` : text);

/** An account in a list; grey while its invitation is pending. */
export function AccountRow({ user, own = false, role, residents = [], onPress, action }: Props) {
  const phone = useSizeClass() === 'xs';
  const pending = isPending(user);
  const shown = (text: string | null | undefined) => (residents.length ? cut(text ?? '') : (text ?? ''));
  const name = `${shown(user.name)}${own ? ' (you)' : ''}`;
  return (
    <Card rows style={pending ? styles.pending : null}>
      <MirunPressable
        onPress={onPress}
        holdsButtons={Boolean(onPress && action)}
        accessibilityLabel={[pending ? '' : name, user.email, pending ? 'Invited' : role].filter(Boolean).join(', ')}
        style={styles.row}
      >
        <ProfileImage
          id={user.email}
          url={user.profile_picture?.url}
          name={user.name || user.email}
          hideName
          style={styles.tile}
          imgStyle={styles.tile}
          textStyle={styles.initial}
        />
        <View style={[styles.columns, phone ? null : styles.beside]}>
          <View style={styles.column}>
            {pending ? null : <MirunText style={textStyles.strong}>{name}</MirunText>}
            <MirunText style={pending ? textStyles.strong : styles.second}>{shown(user.email)}</MirunText>
            {pending ? <MirunText style={styles.invited}>Invited</MirunText> : null}
            {!pending && user.mobile_number ? (
              <MirunText style={styles.second}>{readablePhone(user.mobile_number)}</MirunText>
            ) : null}
            {!pending && role ? <MirunText style={textStyles.small}>{role}</MirunText> : null}
          </View>
          {residents.length ? (
            <View style={styles.column}>
              <MirunText style={textStyles.small}>Connections</MirunText>
              {residents.map((resident) => (
                <View key={resident.id} style={styles.connection}>
                  <ProfileImage
                    id={resident.id}
                    url={resident.profile_picture?.url}
                    name={resident.name || user.email}
                    hideName
                    style={styles.small}
                    imgStyle={styles.small}
                    textStyle={styles.smallInitial}
                  />
                  <MirunText style={styles.connected}>{resident.name}</MirunText>
                </View>
              ))}
            </View>
          ) : null}
          {action}
        </View>
        {onPress ? (
          <MirunIcon name="chevron-right" size={48} width={24} height={24} iconColor={colors.winter_green_5} />
        ) : null}
      </MirunPressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  pending: { backgroundColor: colors.light_ochre_8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, minHeight: 72 },
  tile: { width: 48, height: 48, marginBottom: 0 },
  initial: { fontSize: 22, lineHeight: 28 },
  columns: { flex: 1, gap: 8 },
  beside: { flexDirection: 'row', gap: 24 },
  column: { flexShrink: 1, flexGrow: 1 },
  second: { ...textStyles.body, color: colors.subheading },
  invited: { ...textStyles.small, color: colors.winter_green_5 },
  connection: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  connected: { ...textStyles.body, flexShrink: 1 },
  small: { width: 24, height: 24, marginBottom: 0 },
  smallInitial: { fontSize: 12, lineHeight: 16 },
});
