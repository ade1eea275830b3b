const logo = (name: string) => `/pictures/logo-${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}.svg`;

const stations: [number: number, letters: string, name: string][] = [
  [2, 'NWSC', 'News Center 2'],
  [4, 'HMTV', 'Hometown TV'],
  [7, 'WDOC', 'Discover World'],
  [9, 'CLSX', 'Classic Movies'],
  [11, 'GRDN', 'Garden & Home'],
  [13, 'MUSE', 'Music Hall'],
  [16, 'SPRT', 'Sports Live'],
  [21, 'COOK', 'Kitchen Channel'],
  [24, 'WTHR', 'Weather Now'],
  [30, 'GAME', 'Quiz & Game Shows'],
  [35, 'FAIT', 'Sunday Service'],
  [42, 'TRVL', 'Travel Time'],
];

const channelOf = ([channel_number, call_letters, full_name]: (typeof stations)[number]) => ({
  id: String(channel_number),
  channel_number,
  call_letters,
  full_name,
  images: [{ width: 160, url: logo(call_letters) }],
});

export const channels = stations.map(channelOf);

const themes = ['Nature', 'History', 'Comedy', 'Drama', 'Faith', 'Western', 'Travel', 'Science'];

/** These, and then one theme after the other. */
export const manyChannels = (count: number) => [
  ...channels,
  ...Array.from({ length: count - channels.length }, (_, index) => {
    const number = 100 + index;
    const theme = themes[index % themes.length]!;
    return channelOf([number, `${theme.slice(0, 2).toUpperCase()}${number}`, `${theme} ${number}`]);
  }),
];

export const apps = ['Moviebox', 'Tunes', 'Photo Frame', 'Worship Live', 'Brain Games'].map((name, index) => ({
  id: String(index + 1),
  name,
  logos: [{ type: 'icon', url_v2: logo(name) }],
}));

export const devices = [{ id: '1', device_name: 'DVD player', brand: 'Lumina', ec_logo_v2_url: logo('DVD player') }];
