import { StyleSheet, View } from 'react-native';

import { AccessControl, useAllowed } from '@/core/access/AccessControl';
import type { RelativePermission } from '@/core/records/residents';
import { useServerTexts } from '@/core/session/serverTexts';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { MirunModal } from '@/ui/frames/MirunModal';
import { BulletLine } from '@/ui/text/BulletLine';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { ProfileImage } from '@/ui/widgets/ProfileImage';
import { TextButton } from '@/ui/widgets/TextButton';

import { accountName, isPending, permissionRow } from './contacts.logic';
import { type Link, storeRole } from './links';
import { type AccountPermissionsState, useAccountPermissions } from './useAccountPermissions';

const REVOKE = 'Are you sure you want to revoke admin permissions?';

/** What one contact may do for one resident. `onGone` leaves when the invitation was withdrawn. */
export function AccountPermissions({ link, onGone }: { link: Link; onGone: () => void }) {
  const state = useAccountPermissions(link, (admin) => storeRole(link, admin), onGone);
  const { ctx, contact, resident } = link;
  const { staff, self, record } = state;
  const { owner, admin, user } = contact;
  const pending = isPending(user);
  // Only who certainly may not is kept out: a right that nobody told is the server's to judge.
  if (!staff && record?.admin === false) return null;

  return (
    <Card style={[styles.card, pending ? styles.pending : null]}>
      {ctx === 'facility' ? (
        <View style={styles.resident}>
          <ProfileImage
            id={resident.id}
            url={resident.picture?.url}
            name={resident.name}
            hideName
            style={styles.tile}
            imgStyle={styles.tile}
            textStyle={styles.initial}
          />
          <MirunText style={textStyles.card}>{resident.name}</MirunText>
        </View>
      ) : null}
      {contact.invited_by_name && (ctx === 'facility' || !owner) ? (
        <View>
          <MirunText style={textStyles.small}>
            {`Invited to connect with ${resident.name}${ctx === 'facility' && contact.invited_by_type ? `(${contact.invited_by_type})` : ''} by:`}
          </MirunText>
          <MirunText style={textStyles.body}>{contact.invited_by_name}</MirunText>
        </View>
      ) : null}
      {!admin && (staff || record?.admin) ? (
        <TextButton title="Make Admin" onPress={() => state.makeAdmin(true)} />
      ) : null}
      <MirunText role="heading" style={textStyles.card}>
        {`${accountName(user)}’s permissions for ${resident.name}’s TV`}
      </MirunText>
      {owner ? <PrimaryAdmin /> : admin ? <Admin self={self} onRevoke={state.askToRevoke} /> : null}
      {state.shows ? <Permissions state={state} /> : null}
      {owner ? null : <ListItemSeparator />}
      {!owner && !pending ? (
        <AccessControl permission={{ xtra: staff || record?.admin }}>
          <TextButton title="Delete Link" onPress={state.deleteLink} />
        </AccessControl>
      ) : null}
      {pending ? (
        <AccessControl
          permission={{ xtra: staff || record?.admin || record?.family_invites || contact.invited_by_current_user }}
        >
          <TextButton title="Cancel Invite" onPress={state.withdraw} />
        </AccessControl>
      ) : null}
      <MirunModal
        isVisible={Boolean(state.revoking)}
        onClose={state.stopRevoking}
        containerStyle={styles.dialog}
        accessibilityLabel={REVOKE}
      >
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {REVOKE}
        </MirunText>
        {state.revoking?.map((line) => (
          <BulletLine key={line} text={line} />
        ))}
        <MirunButton title="Revoke admin permissions" kind="danger" onPress={() => state.makeAdmin(false)} />
        <MirunButton title="Do not revoke" kind="quiet" onPress={state.stopRevoking} />
      </MirunModal>
      {state.loading ? <MirunLoadingView /> : null}
    </Card>
  );
}

function PrimaryAdmin() {
  const { texts } = useServerTexts<{ title?: string; desc?: string }>('primary_admin_info');
  return <Panel title={texts?.title ?? ''} text={texts?.desc ?? ''} />;
}

const Admin = ({ self, onRevoke }: { self: boolean; onRevoke: () => void }) => (
  <View>
    <Panel
      title="Admin Permissions"
      text="Contact Admins have access to all features and can control access to features for regular Contacts."
    />
    {self ? null : <TextButton title="Revoke Admin Permissions" onPress={onRevoke} style={styles.revoke} />}
  </View>
);

const Panel = ({ title, text }: { title: string; text: string }) => (
  <View>
    <MirunText style={textStyles.strong}>{title}</MirunText>
    <MirunText style={textStyles.body}>{text}</MirunText>
  </View>
);

function Permissions({ state }: { state: AccountPermissionsState }) {
  const { data = [] } = state.permissions;
  if (!data.length) return <LoadState part load={state.permissions} failed="The permissions can’t be loaded." />;
  return data.map((entry) => <Permission key={entry.key} entry={entry} all={data} state={state} />);
}

interface PermissionProps {
  entry: RelativePermission;
  all: readonly RelativePermission[];
  state: AccountPermissionsState;
}

function Permission({ entry, all, state }: PermissionProps) {
  const row = permissionRow(entry, all, state.calls);
  if (!row) return null;
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <MirunText style={[textStyles.strong, row.dimmed === 'all' ? styles.dimmed : null]}>{entry.title}</MirunText>
        {entry.sub_title ? (
          <MirunText style={[textStyles.small, row.dimmed ? styles.dimmed : null]}>{entry.sub_title}</MirunText>
        ) : null}
        {row.note ? <Note note={row.note} state={state} /> : null}
      </View>
      <MirunSwitch
        value={row.on}
        disabled={row.disabled}
        toggleSwitch={() => state.toggle(entry)}
        accessibilityLabel={entry.title}
      />
    </View>
  );
}

/** Why a permission is off, and for who may change that, the way there. */
function Note({ note, state }: { note: 'community' | 'resident' | 'needsCalls'; state: AccountPermissionsState }) {
  const ofCommunity = note === 'community';
  const mayChange = useAllowed({ role: ofCommunity ? 'facility_settings' : 'resident_preferences' });
  if (note === 'needsCalls')
    return <MirunText style={textStyles.small}>AutoConnect requires Video Call to be enabled.</MirunText>;
  return (
    <>
      <MirunText style={textStyles.small}>{`This feature is disabled at the ${note} level.`}</MirunText>
      {mayChange ? (
        <>
          <MirunText style={textStyles.small}>
            {`To make it available${ofCommunity ? ' to all community members' : ''}, update:`}
          </MirunText>
          <TextButton
            title={`${ofCommunity ? 'Community' : 'Resident'} Video Call Settings`}
            onPress={ofCommunity ? state.openCommunityCalls : state.openResidentCalls}
          />
        </>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  pending: { backgroundColor: colors.light_ochre_8 },
  resident: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 48, height: 48, marginBottom: 0 },
  initial: { fontSize: 22, lineHeight: 28 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1 },
  dimmed: { opacity: 0.5 },
  revoke: { marginTop: 4 },
  dialog: { gap: 16 },
});
