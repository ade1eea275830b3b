/** The palette. Servers name colours by these keys (chart legends, button colours), so every key stays as it is. */
export const colors = {
  // basic
  blue: '#0071bc', babyblue: '#2085d4', green: '#7ed321', lightgreen: '#7ed321', red: '#e15a5b', darkred: '#ff0000',
  brightred: '#d0021b', danger: '#ff5252', white: '#ffffff', black: '#000000', orange: '#f5a623', yellow: '#fcd832',
  darkgreen: '#053d39', transparent: 'transparent',
  // older greys and tints
  mediumgrey: '#6e6969', textboxgrey: '#34383d', lightgrey: '#f8f4f4', darkgrey: '#0c0c0c', tabDarkGrey: '#636366',
  grey: '#d3d3d3', browngrey: '#a3a3a3', brownishgrey: '#707070', disableGrey: '#5c6c6c', lightbrown: '#c5a974',
  lightRed: '#fa8080', lightpink: '#f9f5f0',
  // surfaces
  bodyBackground: '#f9f5f0', cardColor: '#3a3a3a', modalBackground: '#000', secondaryModal: '#1b1f22',
  light_background: '#c9c9c9', collapsed_background: '#e4ded7',
  // translucent
  blackOpacity: 'rgba(0,0,0,.5)', gray_1_opacity: 'rgba(41,41,41,0.75)', whiteOpacity: 'rgba(255, 255, 255, 0.85)',
  // teal (the brand colour)
  teal: '#73c5c1', teal_3: '#359f9b', teal_4: '#4aada9', teal_5: '#73c5c1', teal_6: '#81cecb', teal_7: '#96dcd9',
  teal_8: '#b7eae8',
  // gray
  gray_1: '#292929', gray_2: '#464646', gray_3: '#6b6b6b', gray_4: '#868686', gray4: '#a5a29f', gray_5: '#cdcac4',
  gray_6: '#bfbfbf', gray_7: '#ded9d2', gray_8: '#e7e7e7', gray_9: '#f9f5f0', gray_10: '#fffcf8',
  old_gray_1: '#292929', old_gray_2: '#464646', old_gray_3: '#6b6b6b',
  // winter green
  green_2: '#084440', winter_green_1: '#032522', winter_green_2: '#053d39', winter_green_3: '#084440',
  winter_green_5: '#0a635d', winter_green_6: '#2b857f', old_winter_green: '#2b857f', old_winter_green_3: '#084440',
  old_winter_green_4: '#074e49', old_winter_green_5: '#0a635d', old_winter_green_7: '#6db7b2',
  // ochre
  light_ochre_2: '#737271', light_ochre_3: '#908f8c', light_ochre_4: '#a5a29f', light_ochre_5: '#cdcac4',
  light_ochre_6: '#ded9d2', light_ochre_7: '#e7e3de', light_ochre_8: '#f1ece4', light_ochre_9: '#f9f5f0',
  light_ochre_10: '#fffcf8', ochre_3: '#766546', ochre_5: '#9e875d', ochre_9: '#fbecce',
  // magenta and reds
  magenta_5: '#fa8080', magenta_6: '#ffa5a5', magenta_8: '#ffd4d4', magenta_9: '#ffefef', blush_7: '#e37b7b',
  extra_3: '#e33836', remote_2: '#fc575b', remote_3: '#c9224d', remote_4: '#017aea',
  // warm
  warm_white_1: '#605a55', warm_white_4: '#e4d9d3', warm_white_5: '#d7cac2', warm_white_6: '#e4d9d3',
  warm_white_7: '#f1e6e1', warm_white_8: '#faf1ed', white_7_linen: '#f1e6e1', warm_black_1: '#220606',
  warm_black_3: '#6b6b6b', warm_black3: '#2f1616', warm_black_10: '#5e4c4c', light_brown: '#6b6b6b',
  // other hues
  yellow_6: '#fccf50', yellow_7: '#ffdf86', sun_6_tint: '#fcd286', blue_6: '#659edd', water_4: '#17739c',
  water_7: '#48add9', water_shade_5: '#1d7ea9', activity_feed_orange: '#ed8c1b',
  // text roles
  heading: '#032522', subheading: '#6b6b6b', link_text: '#292929', placeholder: '#a5a29f',
  // dialog buttons
  ok_button: '#73c5c1', ok_button_text: '#ffffff', cancel_button: '#ded9d2', cancel_button_text: '#292929',
  // TV and presence states
  tv_on: '#17739c', tv_off: '#d7cac2', tv_power_unknown: '#fcd286', console_offline: '#c9224d',
  no_data_available: '#faf1ed', no_one_present: '#d7cac2', one_person_present: '#6db7b2',
  one_person_stationary: '#2b857f', two_plus_people: '#084440', activity_detected: '#2b857f',
  activity_unknown: '#fcd286', one_activity_unknown: '#fcd286', standing_active: '#0a635d', sitting_lying: '#48add9',
  sitting_lying_down: '#fcd286',
} as const;

/**
 * The exact keys of the palette, which `as const` keeps together with their literal values. Code
 * that takes a `ColorName` can't compile with a misspelt key, and renaming a key shows up at each
 * typed use. A name that arrives at run time is a plain string without that check, so it goes
 * through `paletteColor`, which casts to this type only after it has found the key. Different
 * names may share one value, as `teal`, `teal_5` and `ok_button` do, so two colours are compared
 * by value and not by name.
 */
export type ColorName = keyof typeof colors;

/** The colour of a name that may come from a server; an unknown name gives no colour. */
export const paletteColor = (name: string | undefined): string | undefined =>
  name !== undefined && Object.hasOwn(colors, name) ? colors[name as ColorName] : undefined;

/** For palette colours with six digits, for example `hexToRgba('gray_1', 0.75)`. */
export function hexToRgba(name: ColorName, opacity: number): string {
  // Reads two hex digits from `start`; position 0 is the '#', so red, green and blue begin at 1, 3
  // and 5. For `remote_4`, '#017aea', the pairs '01', '7a' and 'ea' give 1, 122 and 234. The type
  // also admits `transparent`, the `rgba(…)` entries and the short '#000' of `modalBackground`,
  // and for these at least one channel comes out as NaN: '#000' has nothing left at position 5.
  // The caller must therefore pick a six-digit colour. The opacity is written into the result as
  // given, without being limited to 0 to 1.
  const channel = (start: number) => parseInt(colors[name].slice(start, start + 2), 16);
  return `rgba(${channel(1)}, ${channel(3)}, ${channel(5)}, ${opacity})`;
}
