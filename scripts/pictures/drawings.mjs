// The pictures that no icon set has. Each entry: [width, height, SVG content]; sizes are those at which the app draws them.

/** @param {Record<string, string>} c the palette @param {(name: string) => string} glyph path of a glyph, 24 by 24 */
export function drawings(c, glyph) {
  const icon = (name, x, y, size, fill) =>
    `<path transform="translate(${x} ${y}) scale(${size / 24})" fill="${fill}" d="${glyph(name)}"/>`;
  const rect = (x, y, w, h, r, fill, more = '') =>
    `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" ${more}/>`;
  const circle = (x, y, r, fill, more = '') => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
  const word = (text, x, y, size, fill, more = '') =>
    `<text x="${x}" y="${y}" font-family="Poppins" font-weight="600" font-size="${size}" fill="${fill}" ${more}>${text}</text>`;
  const place = (x, y, scale, content) => `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

  // A television with a heart, 240 by 250.
  const emblem = ({ dark = c.winter_green_3, screen = c.teal_8, antenna = c.teal_3, heart = c.magenta_5 } = {}) =>
    `<path d="M74 12 120 72 166 12" fill="none" stroke="${antenna}" stroke-width="21" stroke-linecap="round" stroke-linejoin="round"/>` +
    rect(56, 215, 28, 36, 10, dark) +
    rect(156, 215, 28, 36, 10, dark) +
    rect(0, 63, 240, 170, 46, dark) +
    rect(23, 86, 194, 124, 28, screen) +
    icon('heart', 61, 91, 118, heart);
  const wordmark = (x, y, size) =>
    word(
      `Velmora<tspan fill="${c.winter_green_6}">TV</tspan>`,
      x,
      y,
      size,
      c.winter_green_3,
      'text-anchor="middle" letter-spacing="-0.5"',
    );

  // A smiling person in a circle, 100 by 100.
  let clips = 0;
  const person = ({ ground, skin, hair, shirt, old }) => {
    const id = `face${(clips += 1)}`;
    const behind = old
      ? [
          [30, 34],
          [24, 48],
          [70, 34],
          [76, 48],
          [50, 24],
        ]
          .map(([x, y]) => circle(x, y, 13, hair))
          .join('')
      : `<path d="M26 72V40a24 24 0 0 1 48 0v32q-24 8-48 0Z" fill="${hair}"/>`;
    const fringe = old
      ? [
          [36, 29],
          [50, 26],
          [64, 29],
        ]
          .map(([x, y]) => circle(x, y, 10, hair))
          .join('')
      : `<path d="M29 44q2-22 21-22t21 22q-14-2-24-12-6 9-18 12Z" fill="${hair}"/>`;
    const glasses = `<g fill="none" stroke="${c.warm_black_10}" stroke-width="2">${[40, 60].map((x) => `<circle cx="${x}" cy="47" r="7.5"/>`).join('')}<path d="M47.500 46h5"/></g>`;
    return (
      `<clipPath id="${id}"><circle cx="50" cy="50" r="50"/></clipPath><g clip-path="url(#${id})">` +
      circle(50, 50, 50, ground) +
      behind +
      `<ellipse cx="50" cy="106" rx="40" ry="26" fill="${shirt}"/>` +
      rect(42, 64, 16, 22, 8, skin, 'filter="brightness(0.9)"') +
      `<ellipse cx="50" cy="48" rx="21" ry="25" fill="${skin}"/>` +
      fringe +
      circle(40, 47, 2.4, c.warm_black3) +
      circle(60, 47, 2.4, c.warm_black3) +
      (old ? glasses : '') +
      `<path d="M41 58h18q-2 9-9 9t-9-9Z" fill="${c.remote_3}"/><path d="M43 58h14l-1 3H44Z" fill="#fff"/></g>`
    );
  };
  const daughter = person({ ground: c.teal_8, skin: '#f3cdb1', hair: '#8a5a3a', shirt: c.ochre_5 });
  const mother = person({ ground: c.ochre_9, skin: '#f5d3ba', hair: '#dddad4', shirt: c.winter_green_6, old: true });
  const neighbour = person({ ground: c.magenta_8, skin: '#a9714b', hair: '#4a3a34', shirt: c.water_4, old: true });
  const scene =
    circle(150, 140, 132, c.light_ochre_8) +
    place(86, 68, 0.54, emblem()) +
    circle(252, 62, 40, c.bodyBackground) +
    place(216, 26, 0.72, daughter) +
    circle(56, 216, 50, c.bodyBackground) +
    place(12, 172, 0.88, mother);

  // A remote: rows of keys from the top, each key [glyph, fill] or null.
  const remote = (width, height, body, rows, { key = 11, top = 16, gap = 24 } = {}) =>
    rect(1, 1, width - 2, height - 2, width / 4, body) +
    rows
      .map((row, y) =>
        row
          .map((one, x) => {
            if (!one) return '';
            const cx = width / 2 + (x - (row.length - 1) / 2) * key * 2.5;
            const cy = top + key + y * gap;
            return circle(cx, cy, key, one[1]) + icon(one[0], cx - key * 0.65, cy - key * 0.65, key * 1.3, '#fff');
          })
          .join(''),
      )
      .join('');
  const grey = c.gray_3;

  const tvChip = (glyphName, fill, ink) => [80, 28, rect(0, 0, 80, 28, 14, fill) + icon(glyphName, 30, 4, 20, ink)];
  const shutter = (inner) => [72, 72, circle(36, 36, 33, 'none', 'stroke="#fff" stroke-width="5"') + inner];
  const card = (content) => [200, 126, rect(0, 0, 200, 126, 12, c.winter_green_6) + content];
  const code = (x, y, text) =>
    word(text, x, y, 15, c.warm_black_1, 'text-anchor="middle"') +
    `<ellipse cx="${x}" cy="${y - 5}" rx="27" ry="15" fill="none" stroke="${c.remote_3}" stroke-width="3"/>`;

  return {
    welcome: [300, 280, rect(0, 0, 300, 280, 0, c.bodyBackground) + scene],
    logo: [250, 200, place(65, 0, 0.5, emblem()) + wordmark(125, 180, 44)],
    greylogo: [
      120,
      125,
      place(0, 0, 0.5, emblem({ dark: c.gray_3, screen: c.gray_8, antenna: c.gray_4, heart: c.gray_4 })),
    ],
    circle_logo: [120, 120, circle(60, 60, 60, c.light_ochre_8) + place(26, 22, 0.285, emblem())],
    new_logo: [250, 50, wordmark(125, 38, 44)],
    mirun_logo: [120, 125, place(0, 0, 0.5, emblem())],
    tels_logo: [
      72,
      28,
      rect(0, 0, 72, 28, 6, c.water_4) + word('TELS', 36, 20, 17, '#fff', 'text-anchor="middle" letter-spacing="1"'),
    ],
    right_arrow_9: [
      44,
      15,
      `<path d="M1 7.500h40M35 1.500l6 6-6 6" fill="none" stroke="${c.remote_4}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
    ],
    video_msg_gallery: [
      240,
      160,
      rect(20, 18, 140, 92, 14, c.winter_green_3) +
        rect(29, 27, 122, 74, 7, c.teal_8) +
        place(60, 34, 0.6, mother) +
        rect(136, 62, 84, 54, 12, c.teal) +
        icon('message-text', 160, 71, 36, c.winter_green_1) +
        rect(62, 104, 76, 50, 10, c.ochre_9) +
        icon('image-multiple', 83, 112, 34, c.ochre_3),
    ],
    friends_goals: [
      96,
      96,
      place(2, 18, 0.52, mother) +
        place(42, 18, 0.52, daughter) +
        circle(48, 74, 15, '#fff') +
        icon('heart', 37, 63.5, 22, c.magenta_5),
    ],
    capture_button: shutter(circle(36, 36, 26, '#fff')),
    recorder_button: shutter(circle(36, 36, 26, c.extra_3)),
    stop_recoding_button: shutter(rect(23, 23, 26, 26, 5, c.extra_3)),
    tv_on: tvChip('television', c.tv_on, '#fff'),
    tv_off: tvChip('television-off', c.tv_off, c.gray_1),
    tv_unknown: tvChip('help', c.tv_power_unknown, c.gray_1),
    cntrl_ok: [66, 66, circle(33, 33, 33, c.winter_green_6) + word('OK', 33, 41, 22, '#fff', 'text-anchor="middle"')],
    zorvek_remote: [
      56,
      224,
      remote(
        56,
        224,
        c.gray_1,
        [
          [['power', c.remote_3], null],
          [['chevron-up', grey]],
          [
            ['chevron-left', grey],
            ['chevron-right', grey],
          ],
          [['chevron-down', grey]],
          [
            ['arrow-u-left-top', grey],
            ['home', c.winter_green_6],
          ],
          [
            ['plus', grey],
            ['volume-off', grey],
          ],
          [
            ['minus', grey],
            ['close', c.remote_3],
          ],
        ],
        { key: 9, top: 14, gap: 27 },
      ),
    ],
    original_remote: [
      56,
      224,
      remote(
        56,
        224,
        c.winter_green_3,
        [
          [['power', c.remote_3]],
          [['home-heart', c.winter_green_6]],
          [['plus', c.old_winter_green_7]],
          [['minus', c.old_winter_green_7]],
          [['volume-off', grey]],
        ],
        { key: 14, top: 16, gap: 40 },
      ),
    ],
    vtv_remote: [
      56,
      224,
      remote(
        56,
        224,
        c.gray_4,
        [
          [
            ['power', c.remote_3],
            ['television-guide', c.gray_2],
          ],
          [['chevron-up', c.gray_2]],
          [['circle-outline', c.winter_green_6]],
          [['chevron-down', c.gray_2]],
          [
            ['volume-plus', c.gray_2],
            ['chevron-up-box', c.gray_2],
          ],
          [
            ['volume-minus', c.gray_2],
            ['chevron-down-box', c.gray_2],
          ],
          [['home-heart', c.winter_green_6]],
        ],
        { key: 9, top: 14, gap: 27 },
      ),
    ],
    six_button_remote: [
      112,
      246,
      remote(
        112,
        246,
        c.gray_1,
        [
          [
            ['power', c.remote_3],
            ['volume-off', grey],
          ],
          [
            ['volume-plus', c.winter_green_6],
            ['chevron-up', c.water_4],
          ],
          [
            ['volume-minus', c.winter_green_6],
            ['chevron-down', c.water_4],
          ],
        ],
        { key: 19, top: 34, gap: 62 },
      ),
    ],
    smartplug_off: [
      452,
      250,
      rect(0, 0, 452, 250, 20, '#fff') +
        rect(40, 52, 180, 122, 14, c.winter_green_3) +
        rect(50, 62, 160, 102, 8, c.gray_5) +
        rect(96, 178, 68, 10, 5, c.winter_green_3) +
        `<path d="M220 120h40q14 0 14 14v20q0 14 14 14h24" fill="none" stroke="${c.gray_3}" stroke-width="7"/>` +
        rect(312, 68, 100, 128, 20, c.light_ochre_7) +
        circle(362, 112, 27, '#fff') +
        rect(351, 100, 6, 18, 3, c.gray_2) +
        rect(367, 100, 6, 18, 3, c.gray_2) +
        icon('power', 346, 152, 32, c.remote_3) +
        icon('television-off', 106, 89, 48, c.gray_2),
    ],
    flap_90degrees: [
      300,
      92,
      rect(8, 54, 110, 26, 8, c.gray_1) +
        rect(34, 46, 58, 8, 3, c.gray_4) +
        icon('microphone-off', 52, 56, 22, c.magenta_5) +
        `<path d="M134 60h28M154 52l8 8-8 8" fill="none" stroke="${c.winter_green_5}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>` +
        rect(180, 54, 110, 26, 8, c.gray_1) +
        rect(206, 6, 8, 48, 3, c.gray_4) +
        icon('microphone', 224, 56, 22, c.teal) +
        `<path d="M246 46a34 34 0 0 0-26-31" fill="none" stroke="${c.winter_green_5}" stroke-width="3" stroke-dasharray="5 4"/>` +
        word('90°', 250, 32, 16, c.winter_green_5),
    ],
    daily_checkin: [
      300,
      200,
      rect(0, 0, 300, 200, 0, c.ochre_9) +
        rect(56, 24, 188, 128, 16, c.winter_green_3) +
        rect(67, 35, 166, 106, 9, c.teal_8) +
        place(88, 46, 0.84, mother) +
        circle(206, 112, 22, '#fff') +
        icon('check-circle', 182, 88, 48, c.winter_green_5) +
        rect(110, 156, 80, 12, 6, c.winter_green_3),
    ],
    box_reminder_bg: [
      343,
      240,
      rect(0, 0, 343, 240, 12, c.white_7_linen) +
        rect(24, 8, 295, 200, 12, c.gray_1) +
        rect(32, 16, 279, 184, 6, c.water_4) +
        rect(136, 208, 71, 14, 0, c.gray_2) +
        rect(102, 220, 139, 8, 4, c.gray_1),
    ],
    credit_card_1: card(
      rect(0, 20, 200, 24, 0, c.gray_1) +
        rect(14, 58, 120, 24, 3, '#fff') +
        rect(134, 58, 46, 24, 3, c.light_ochre_7) +
        code(157, 75, '123'),
    ),
    credit_card_2: card(
      rect(16, 44, 30, 22, 5, c.yellow_6) +
        rect(138, 34, 50, 24, 3, '#fff') +
        code(163, 51, '1234') +
        word('•••• •••• •••• ••••', 16, 98, 17, '#fff'),
    ),
  };
}
