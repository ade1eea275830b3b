/*
 * Seeds the extra people of Maple Court and one separate household with its own community, room,
 * two TV boxes, resident and owner. Each step passes its record on to the next, so a community
 * comes before its room, and a room before its boxes and resident. The Maple Court links look
 * residents up by name, so those residents must be in the world before this runs.
 */
import { addAccount, addBox, addCommunity, addLink, addResident, addRoom } from '../world/build';
import type { Place } from './subject';

/** A family that has the service at home; the daughter owns it. */
const addHomeFamily = ({ world }: Place) => {
  const community = addCommunity(world, 'VelmoraTV at Home', 'atHome', {
    email: 'hello@velmoratv.example.com',
    phone_number: '+12025550190',
  });
  const room = addRoom(world, community, '1', { display_name: 'Home' });
  addBox(world, room, 'Living Room');
  addBox(world, room, 'Kitchen', { power_state: 0 });
  const joan = addResident(world, community, 'Joan Ellis', room, { phone_number: '+12025550161' });
  const claire = addAccount(world, 'Claire Ellis', 'home@example.com', { mobile_number: '+12025550162' });
  addLink(world, claire, joan, {
    owner: true,
    admin: true,
    nick_name: 'Mom',
    relation_family: 'Mom',
    permissions: { daily_checkin: true },
  });
};

export const residents = {
  mapleCourt: (place: Place) => {
    const { world, named } = place;
    const daniel = addAccount(world, 'Daniel Lee', 'daniel@example.com', { mobile_number: '+12025550148' });
    // The inviter is looked up by e-mail; if that account isn't there, `invited_by` is simply
    // undefined and the link is still added.
    addLink(world, daniel, named('Ann Lee'), {
      nick_name: 'Mom',
      relation_family: 'Mom',
      invited_by: world.accounts.find({ email: 'family@example.com' })?.id,
    });
    // An invited contact who hasn't confirmed the address or opened the app yet.
    const nora = addAccount(world, '', 'nora@example.com', { confirmed_at: null, launch_count: 0 });
    addLink(world, nora, named('Ann Lee'), { invited_by: world.accounts.find({ email: 'family@example.com' })?.id });
    const marcus = addAccount(world, 'Marcus Holt', 'family2@example.com', { mobile_number: '+12025550149' });
    addLink(world, marcus, named('Grace Holt'), {
      admin: true,
      owner: true,
      nick_name: 'Grandma',
      relation_family: 'Grandma',
    });
    // Marcus owns the link to Grace Holt but not this one, so one account has different rights for
    // each resident.
    addLink(world, marcus, named('Henry Odell'), { nick_name: 'Uncle Henry', relation_family: 'Uncle' });
    const lucia = addAccount(world, 'Lucia Marin', 'lucia@example.com');
    addLink(world, lucia, named('Rosa Marin'), { admin: true, relation_family: 'Mom', nick_name: 'Mamá' });
    addHomeFamily(place);
  },
};
