import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tell } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import type { Relative } from '@/core/records/residents';
import { useOpenRecord } from '@/core/residents/openRecord';
import { useClose } from '@/core/routes/useClose';
import { readablePhone } from '@/core/text/phoneNumber';
import { DateLib } from '@/core/time/dates';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

import { AccountPermissions } from './AccountPermissions';
import { accountName, isPending } from './contacts.logic';
import { type ContactsContext, linksOf } from './links';

interface Props {
  ctx: ContactsContext;
  /** Absent until loaded. */
  users: readonly Relative[] | undefined;
  currUserId: Id | undefined;
}

/** One contact, with what they may do for each resident whom they are linked to. */
export function ContactDetailsScreen({ ctx, users, currUserId }: Props) {
  const navigation = useNavigation();
  const focused = useIsFocused();
  const open = useOpenRecord();
  const contact = users?.find(({ user }) => sameId(user.id, currUserId));
  // Another device may remove a contact, and so does the deletion that lies above this screen.
  const gone = users !== undefined && !contact;
  const [last, setLast] = useState(contact);
  if (contact && contact !== last) setLast(contact);
  useEffect(() => {
    if (!gone || !focused) return;
    if (last) tell('Contact Removed', `${accountName(last.user)} is no longer a contact.`);
    navigation.goBack();
  }, [gone, last, focused, navigation]);
  const leave = useClose();

  return (
    <Screen dark headerTitle={ctx === 'facility' ? 'Contact Accounts' : `${open?.name ?? ''}’s Contacts`}>
      {contact ? (
        <PageColumn>
          <MirunHeading>Contact Details</MirunHeading>
          <ContactCard contact={contact} />
          {ctx === 'facility' ? (
            <MirunText role="heading" style={textStyles.section}>
              Connections
            </MirunText>
          ) : null}
          {linksOf(ctx, contact, open).map((link) => (
            <AccountPermissions key={link.contact.uuid} link={link} onGone={leave} />
          ))}
          {contact.owner ? null : <MirunButton title="Done" onPress={leave} />}
        </PageColumn>
      ) : null}
    </Screen>
  );
}

function ContactCard({ contact: { user, owner, last_online } }: { contact: Relative }) {
  const pending = isPending(user);
  const status = pending
    ? 'Link Status : Pending Account Creation'
    : `Last Online : ${last_online ? DateLib(last_online * 1000).format('MMM DD h:mma') : ''}`;
  return (
    <Card style={[styles.card, pending ? styles.pending : null]}>
      <View style={styles.person}>
        <ProfileImage
          id={user.email}
          url={user.profile_picture?.url}
          name={accountName(user) || user.email}
          hideName
          style={styles.tile}
          imgStyle={styles.tile}
          textStyle={styles.initial}
        />
        <View style={styles.texts}>
          {pending ? null : <MirunText style={textStyles.card}>{accountName(user)}</MirunText>}
          <MirunText style={textStyles.body}>{user.email}</MirunText>
          {pending ? <MirunText style={styles.invited}>Invited</MirunText> : null}
          {!pending && user.mobile_number ? (
            <MirunText style={textStyles.body}>{readablePhone(user.mobile_number)}</MirunText>
          ) : null}
          {owner ? <MirunText style={textStyles.strong}>Primary Administrator</MirunText> : null}
        </View>
      </View>
      <ListItemSeparator />
      <MirunText style={textStyles.small}>{status}</MirunText>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  pending: { backgroundColor: colors.light_ochre_8 },
  person: { flexDirection: 'row', gap: 16 },
  tile: { width: 66, height: 66, marginBottom: 0 },
  initial: { fontSize: 28, lineHeight: 34 },
  texts: { flex: 1 },
  invited: { ...textStyles.body, color: colors.winter_green_5 },
});
