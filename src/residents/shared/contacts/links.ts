import type { Id, Picture } from '@/core/records/common';
import type { LinkedResident, Relative } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

export type ContactsContext = 'resident' | 'facility';

/** A contact and one of the residents whom they are linked to. */
export interface Link {
  ctx: ContactsContext;
  /** With the role and the rights of this link. */
  contact: Relative;
  resident: { id: Id; name: string; picture?: Picture | null };
}

/** A resident in the community's list of contacts, with what the contact is to them. */
export type Connection = { id: Id; name: string; profile_picture?: Picture | null } & Omit<
  Relative,
  'user' | 'residents'
>;

/** A contact's links as the screen shows them: to the open resident, or to everybody in the community. */
export function linksOf(ctx: ContactsContext, contact: Relative, open: LinkedResident | null | undefined): Link[] {
  if (ctx === 'resident') return open ? [{ ctx, contact, resident: { id: open.id, name: open.name } }] : [];
  return ((contact.residents ?? []) as Connection[]).map(({ id, name, profile_picture: picture, ...link }) => ({
    ctx,
    contact: { ...contact, ...link },
    resident: { id, name, picture },
  }));
}

/** Shows a contact's new role at once, before the lists have loaded anew. */
export function storeRole({ ctx, contact: { uuid } }: Link, admin: boolean) {
  const { resident, facilityPrefs } = getState().navigation;
  const change = <Linked extends { uuid?: string; admin?: boolean }>(linked: Linked) =>
    linked.uuid === uuid ? { ...linked, admin } : linked;
  if (ctx === 'resident') dispatch(navigationActions.setResident({ rels: resident?.rels?.map(change) }));
  else
    dispatch(
      navigationActions.setFacilityPrefs({
        commContacts: facilityPrefs?.commContacts?.map((contact) => ({
          ...contact,
          residents: contact.residents?.map(change),
        })),
      }),
    );
}
