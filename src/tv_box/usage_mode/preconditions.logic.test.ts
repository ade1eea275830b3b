/*
 * Pins down the rules that decide whether a room's devices suit a mode and where choosing that
 * mode leads. Small made-up rooms are run through the predicates for newer and older boxes, and
 * nextStep is then checked on its own with both verdicts.
 */
import type { UsageMode } from '@/core/records/residents';

import { isPassiveConfigurable, isV5PassiveConfigurable, lacksOnlyDevices, nextStep } from './preconditions.logic';

/**
 * Each argument becomes one device, numbered by its position, so room() is a box with nothing
 * plugged in.
 */
const room = (...categories: (string | undefined)[]) => ({
  facility_sub_room: { name: 'Living Room' },
  devices: categories.map((category, port) => ({ port, category })),
});

// An empty list passes the newer rule, because every() holds for no rooms, but fails the older
// one, which needs some() device.
test.each<[string, ReturnType<typeof room>[], [passive: boolean, simplified: boolean, older: boolean]]>([
  ['one set-top box', [room('STB')], [true, true, true]],
  ['one in small letters', [room('stb')], [true, true, true]],
  ['a Roku', [room('streaming')], [true, false, true]],
  ['a device of no known kind', [room(undefined)], [true, false, true]],
  ['two devices at one box', [room('STB', 'STB')], [false, false, false]],
  ['a set-top box, and a box without a device', [room('STB'), room()], [false, false, true]],
  ['no TV box', [], [true, true, false]],
  ['nothing plugged in', [room()], [false, false, false]],
])('%s', (_, rooms, allowed) => {
  expect([
    isPassiveConfigurable(rooms, 'PASSIVE'),
    isPassiveConfigurable(rooms, 'SIMPLIFIED_PASSIVE_OLD'),
    isV5PassiveConfigurable(rooms),
  ]).toEqual(allowed);
});

// In the third case a box is empty, but the other has two devices, so plugging something in would
// not be enough.
test('devices alone are missing only where nothing else is wrong', () => {
  expect(lacksOnlyDevices([room('STB'), room()], 'SIMPLIFIED_PASSIVE')).toBe(true);
  expect(lacksOnlyDevices([room('streaming'), room()], 'SIMPLIFIED_PASSIVE')).toBe(false);
  expect(lacksOnlyDevices([room('STB', 'STB'), room()], 'PASSIVE')).toBe(false);
  expect(lacksOnlyDevices([room('STB')], 'PASSIVE')).toBe(false);
});

// The strings differ from the constant names: 'SIMPLIFIED_PASSIVE_OLD' is the one that needs
// favourites, while 'SIMPLIFIED_PASSIVE' is never configured here, fit or not.
test.each<[UsageMode, fit: string, unfit: string]>([
  ['ALL_FEATURES', 'save', 'save'],
  ['PASSIVE', 'save', 'notConfigured'],
  ['SIMPLIFIED_PASSIVE_OLD', 'favorites', 'notConfigured'],
  ['SIMPLIFIED_PASSIVE', 'notConfigured', 'notConfigured'],
])('%s leads to %s, or to %s', (mode, fit, unfit) => {
  expect([nextStep(mode, true), nextStep(mode, false)]).toEqual([fit, unfit]);
});
