/*
 * Builds addresses that carry a form, a hue, a thing and its words, joined by underscores, and
 * later draws the SVG from such a name alone. The two halves meet only in the order of those
 * parts, so a change on one side needs the same change on the other. Drawing looks up three
 * colours by the hue, makes the thing as markup in a square of 200, and sets it on the background
 * of the wanted form, scaled down where words share the room. Nothing is stored between the two
 * steps.
 */
import type { StoredFile } from '../framework/files';

/*
 * The mall's pictures are drawn from their own names, so that a new article needs no new file:
 *
 *     picture('bottle', 'amber', '维生素D3')      a package with its label
 *     banner('teal', '在家测血压', '大屏语音播报', 'monitor')
 */

const hues = {
  teal: ['#dceff1', '#3a97a6', '#156473'],
  blue: ['#e0eaf7', '#4f86cf', '#234f8f'],
  green: ['#e0f0e5', '#57a377', '#1f6340'],
  amber: ['#fbeeda', '#e8a13f', '#8a5109'],
  rose: ['#fae5e7', '#d9707f', '#96303f'],
  violet: ['#ebe6f7', '#8b74cf', '#4d389b'],
  sand: ['#f3ede2', '#bd9a68', '#6d4f22'],
};
export type Hue = keyof typeof hues;

/**
 * The colours of one hue and the words for a package. Things without a printed label simply do not
 * take `label`.
 */
interface Look {
  main: string;
  dark: string;
  soft: string;
  label: string;
}

const font = `font-family="'Noto Sans CJK SC', 'PingFang SC', 'Microsoft YaHei', sans-serif"`;

/** What is printed on a package: two lines where there is a blank. */
function print(text: string, y: number, fill: string, width: number, x = 100): string {
  // A blank is the only line break; long words are never wrapped, they only make the type smaller.
  const lines = text.split(' ');
  // All lines share the size that the longest one needs, at most 17. Two ASCII characters count as
  // one wide one: "维生素D3" counts 4, so a width of 74 would allow 18.5 and 17 is taken. On a tube,
  // 56 wide, four wide characters get 14.
  const size = Math.min(17, ...lines.map((line) => width / Math.max(3, line.replace(/[ -~]{2}/g, '一').length)));
  // `y` is the middle of the whole block, while SVG places text by its baseline, hence the 0.36 of
  // the size downwards. Two lines of size 16 around 100 get the baselines 95.76 and 115.76.
  const first = y - ((lines.length - 1) * size * 1.25) / 2 + size * 0.36;
  const rows = lines.map((line, row) => `<text x="${x}" y="${first + row * size * 1.25}">${line}</text>`);
  return `<g ${font} font-size="${size}" font-weight="700" text-anchor="middle" fill="${fill}">${rows.join('')}</g>`;
}

/**
 * These helpers return markup, and joining their strings sets the painting order: what comes later
 * covers what came before. `more` takes further attributes as they stand.
 */
const rect = (x: number, y: number, width: number, height: number, rx: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}" ${more}/>`;
const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
/**
 * An open stroke without filling. The round ends matter: very short, thick lines serve as grips
 * and feet below.
 */
const line = (d: string, stroke: string, width: number) =>
  path(d, 'none', `stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`);
const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
const shine = (x: number, y: number, height: number) => rect(x, y, 7, height, 3.5, '#fff', 'opacity=".35"');

/** In a square of 200. */
const things = {
  // The label's middle, 115, is that of the white band, which runs from 86 to 144. Move both
  // together.
  bottle: ({ main, dark, label }: Look) =>
    rect(72, 30, 56, 26, 6, dark) +
    line('M82 36v14M91 36v14M100 36v14M109 36v14M118 36v14', '#fff3', 2) +
    rect(56, 54, 88, 118, 18, main) +
    rect(56, 86, 88, 58, 0, '#fff') +
    print(label, 115, dark, 74) +
    shine(64, 66, 96),
  tin: ({ main, dark, soft, label }: Look) =>
    rect(46, 52, 108, 120, 10, main) +
    rect(42, 38, 116, 22, 7, dark) +
    circle(100, 114, 41, soft) +
    print(label, 114, dark, 66) +
    shine(54, 68, 92),
  // The label is centred on 96 instead of 100, because the coloured strip on the left leaves the
  // front free from 48 to 144.
  box: ({ main, dark, soft, label }: Look) =>
    path('M36 64l24-16h108l-24 16z', soft) +
    path('M144 64l24-16v104l-24 18z', dark) +
    rect(36, 64, 108, 106, 0, '#fff') +
    rect(36, 142, 108, 28, 0, main) +
    rect(36, 64, 12, 78, 0, main) +
    print(label, 104, dark, 84, 96),
  pouch: ({ main, dark, soft, label }: Look) =>
    path('M52 36h96l-4 20c8 36 10 78 8 112-30 6-74 6-104 0-2-34 0-76 8-112z', main) +
    line('M56 46h88', '#fff9', 3) +
    path('M54 92h92v50H54z', soft) +
    print(label, 117, dark, 80) +
    shine(60, 62, 24),
  tube: ({ main, dark, label }: Look) =>
    path('M62 34h76l-8 112H70z', main) +
    path('M62 34h76v10H62z', dark) +
    rect(76, 146, 48, 26, 5, dark) +
    print(label, 92, '#fff', 56),
  // The readings on this and the other devices are fixed drawings; a label is not printed on them.
  monitor: ({ main, dark, soft }: Look) =>
    line('M152 110c32 4 28 44-6 44', dark, 5) +
    rect(36, 52, 118, 100, 20, '#fff') +
    rect(48, 64, 94, 54, 8, '#d7e8df') +
    `<g ${font} font-weight="700" fill="#23433a" text-anchor="end"><text x="112" y="92" font-size="27">118</text><text x="112" y="112" font-size="18">76</text></g>` +
    circle(127, 82, 6, main) +
    circle(95, 135, 10, main) +
    rect(54, 130, 22, 10, 5, soft) +
    rect(114, 130, 22, 10, 5, soft) +
    path('M44 152h102l8 16H36z', dark, 'opacity=".14"'),
  wrist: ({ main, dark }: Look) =>
    path('M58 60c0-34 84-34 84 0v84c0 34-84 34-84 0z', 'none', `stroke="${dark}" stroke-width="18"`) +
    rect(46, 62, 108, 80, 18, '#fff') +
    rect(58, 74, 62, 56, 6, '#d7e8df') +
    `<g ${font} font-weight="700" fill="#23433a" text-anchor="middle"><text x="89" y="100" font-size="23">121</text><text x="89" y="122" font-size="17">79</text></g>` +
    circle(137, 102, 9, main),
  // The test strip comes first, so that the body, which ends at 154, covers its upper end.
  glucose: ({ main, soft }: Look) =>
    rect(90, 146, 20, 36, 3, soft) +
    rect(92, 166, 16, 14, 2, main) +
    rect(58, 26, 84, 128, 34, '#fff') +
    rect(70, 46, 60, 48, 8, '#d7e8df') +
    `<text x="100" y="80" ${font} font-weight="700" font-size="27" fill="#23433a" text-anchor="middle">5.6</text>` +
    circle(100, 122, 14, main),
  sensor: ({ main, dark, soft }: Look) =>
    circle(88, 104, 52, '#fff') +
    circle(88, 104, 34, soft) +
    circle(88, 104, 6, dark) +
    line('M136 62c10 8 16 20 17 33M148 48c14 12 22 28 23 46', main, 6),
  // Drawn upright and then turned as a whole about the centre of the square. The reading has a
  // turn of its own, to run along the stick.
  thermometer: ({ main, soft }: Look) =>
    `<g transform="rotate(40 100 100)">` +
    rect(88, 12, 24, 48, 12, '#b9c4c9') +
    rect(80, 44, 40, 138, 20, '#fff') +
    rect(87, 70, 26, 52, 5, '#d7e8df') +
    `<text transform="translate(94 76) rotate(90)" ${font} font-weight="700" font-size="17" fill="#23433a">36.5</text>` +
    circle(100, 148, 11, main) +
    rect(80, 62, 40, 3, 0, soft) +
    `</g>`,
  forehead: ({ main, dark }: Look) =>
    path('M92 96l34 0 10 76c1 6-30 8-32 0z', main) +
    path('M40 66c0-16 12-26 28-26h62c22 0 34 14 34 32s-12 32-34 32H66c-16 0-26-10-26-24z', '#fff') +
    path('M40 64c-10 0-12 22 0 22z', dark) +
    rect(102, 54, 46, 34, 8, '#d7e8df') +
    `<text x="125" y="78" ${font} font-weight="700" font-size="18" fill="#23433a" text-anchor="middle">36.4</text>`,
  oximeter: ({ main, dark }: Look) =>
    rect(42, 94, 116, 52, 22, dark) +
    rect(38, 50, 124, 58, 26, '#fff') +
    rect(54, 60, 78, 38, 8, '#23433a') +
    `<text x="93" y="88" ${font} font-weight="700" font-size="26" fill="#8fe3b4" text-anchor="middle">98%</text>` +
    circle(147, 79, 7, main),
  scale: ({ main, soft }: Look) =>
    rect(32, 46, 136, 122, 22, '#fff') +
    rect(72, 60, 56, 26, 8, '#23433a') +
    `<text x="100" y="80" ${font} font-weight="700" font-size="19" fill="#fff" text-anchor="middle">62.5</text>` +
    rect(52, 98, 30, 54, 8, soft) +
    rect(118, 98, 30, 54, 8, soft) +
    circle(100, 126, 5, main),
  brace: ({ main, dark, soft }: Look) =>
    path('M60 28h80c-2 24-10 40-10 66s10 44 12 78H58c2-34 12-52 12-78S62 52 60 28z', main) +
    circle(100, 96, 21, soft) +
    circle(100, 96, 13, '#fff') +
    line('M61 42h78M60 160h80', dark, 7) +
    line('M74 62c4 22 4 48-4 74M126 62c-4 22-4 48 4 74', '#fff5', 4),
  belt: ({ main, dark, soft }: Look) =>
    path('M24 76c50-20 102-20 152 0l-6 58c-46 16-94 16-140 0z', main) +
    path('M78 64c16-2 28-2 44 0l-3 82c-14 1-24 1-38 0z', dark) +
    line('M86 78l30 54M116 78l-30 54', soft, 4) +
    line('M40 88l4 40M160 88l-4 40', '#fff6', 4),
  cane: ({ main, dark }: Look) =>
    line('M64 60c0-26 44-26 44 0v96', main, 10) +
    line('M108 152l-26 18M108 152l30 18M108 152l4 22', dark, 7) +
    line('M60 58l0 8', dark, 13),
  // Both wheels stand on the same ground: 132 + 38 and 160 + 10 are both 170.
  wheelchair: ({ main, dark, soft }: Look) =>
    line('M62 34h14v78h58l12 50', dark, 7) +
    path('M76 50h14v50h44v14H76z', main) +
    circle(86, 132, 38, 'none', `stroke="${dark}" stroke-width="7"`) +
    circle(86, 132, 28, 'none', `stroke="${soft}" stroke-width="3"`) +
    circle(86, 132, 7, main) +
    circle(146, 160, 10, 'none', `stroke="${dark}" stroke-width="6"`) +
    line('M146 164h16', dark, 6),
  walker: ({ main, dark, soft }: Look) =>
    line('M54 170V62c0-20 20-20 24-20h44c4 0 24 0 24 20v108', main, 8) +
    line('M56 96h88M56 128h88', soft, 7) +
    line('M50 42h36M114 42h36', dark, 12) +
    line('M54 166v6M146 166v6', dark, 13),
  mask: ({ main, dark, soft }: Look) =>
    line('M44 84c-34 4-28 46 6 44M156 84c34 4 28 46-6 44', '#fff', 5) +
    path('M42 74c38-14 78-14 116 0v50c-30 34-86 34-116 0z', main) +
    line('M44 92c38-12 74-12 112 0M44 108c38-10 74-10 112 0M50 126c34-8 66-8 100 0', soft, 3) +
    line('M76 68c16-4 32-4 48 0', dark, 4),
  pillbox: ({ main, dark }: Look) =>
    rect(22, 72, 156, 64, 12, '#fff') +
    [...'一二三四五六日']
      .map((day, index) => {
        // Seven days, 21 apart and 18 wide, run from 28 to 172, which leaves 6 on either side
        // within the case from 22 to 178.
        const x = 28 + index * 21;
        const colour = index % 2 ? main : dark;
        return `${rect(x, 80, 18, 48, 5, colour)}<text x="${x + 9}" y="109" ${font} font-size="13" font-weight="700" fill="#fff" text-anchor="middle">${day}</text>`;
      })
      .join(''),
  nebulizer: ({ main, dark, soft }: Look) =>
    rect(34, 92, 88, 78, 16, '#fff') +
    circle(78, 132, 18, soft) +
    circle(78, 132, 9, main) +
    line('M122 120c30 0 30-18 30-34', dark, 5) +
    path('M128 44c10-18 38-18 46 0l-8 40c-8 8-22 8-30 0z', main, 'opacity=".8"') +
    line('M58 76c-8-8 8-14 0-24M78 76c-8-8 8-14 0-24M98 76c-8-8 8-14 0-24', '#fff', 5),
  cup: ({ main, dark, soft }: Look) =>
    line('M78 56c-8-8 8-14 0-24M100 56c-8-8 8-14 0-24M122 56c-8-8 8-14 0-24', '#fff', 5) +
    line('M146 86c30-6 30 46-6 42', '#fff', 9) +
    path('M46 72h104l-8 76c-2 20-86 20-88 0z', '#fff') +
    path('M54 84h88l-6 60c-2 14-74 14-76 0z', main) +
    circle(84, 96, 8, soft) +
    circle(112, 104, 7, soft) +
    path('M92 118c8-10 22-10 28 0-8 8-20 8-28 0z', dark),
  // The wave's lower corners repeat the card's radius of 12, so that it does not stick out there.
  card: ({ main, dark, soft, label }: Look) =>
    `<g transform="rotate(-6 100 100)">` +
    rect(24, 54, 152, 96, 12, main) +
    path('M24 116c50-34 100 10 152-26v48a12 12 0 0 1-12 12H36a12 12 0 0 1-12-12z', dark, 'opacity=".5"') +
    print(label, 92, '#fff', 120) +
    rect(38, 122, 30, 14, 4, soft) +
    `</g>`,
  clipboard: ({ main, dark, soft, label }: Look) =>
    rect(50, 36, 100, 138, 10, main) +
    rect(58, 50, 84, 116, 5, '#fff') +
    rect(78, 26, 44, 22, 7, dark) +
    print(label, 78, dark, 72) +
    line('M72 104l5 5 9-10M72 124l5 5 9-10M72 144l5 5 9-10', main, 4) +
    line('M96 106h34M96 126h34M96 146h24', soft, 6),
};
/**
 * The keys are part of the addresses. One with an underscore would be cut in two when the name is
 * read.
 */
export type Thing = keyof typeof things;

/**
 * No part is escaped, so an underscore in a label or title would shift everything after it. An
 * empty part keeps its place, as the missing thing of a heading does.
 */
const named = (...parts: string[]) => `/api/i/mall/${parts.join('_')}.svg`;

export const picture = (thing: Thing, hue: Hue, label = '') => named('thing', hue, thing, label);

/** The same thing once more, below what sells it. */
export const advertised = (thing: string, words: string) =>
  thing.replace('mall/thing_', 'mall/advert_').replace(/\.svg$/, `_${words.split(/[，。]/, 2).join(' ')}.svg`);

/** As wide as the screen, with words at the start and something beside them. */
export const banner = (hue: Hue, title: string, subtitle: string, thing: Thing) =>
  named('banner', hue, thing, title, subtitle);

/** One of two that share the width of the screen. */
export const halfBanner = (hue: Hue, title: string, subtitle: string, thing: Thing) =>
  named('half', hue, thing, title, subtitle);

/** The title of a module. */
export const heading = (hue: Hue, title: string, subtitle: string) => named('heading', hue, '', title, subtitle);

/** On the file host. */
export function mallPicture(name: string): StoredFile | undefined {
  // The words go into the markup as they are, so names with "<" or "&" do not match. Without a
  // match all five parts are undefined, no hue is found, and the result is undefined.
  const [form, hue, thing, title, subtitle] = /^mall\/([^<&]+)\.svg$/.exec(name)?.[1].split('_') ?? [];
  // The order is that of the colour lists above: background, body, outline.
  const [soft, main, dark] = hues[hue as Hue] ?? [];
  if (!soft) return undefined;
  // The fourth part is both title and label, so a package on a banner bears the banner's title. A
  // heading names no thing and gets an empty drawing.
  const drawn = things[thing as Thing]?.({ soft, main, dark, label: title }) ?? '';
  const shaded = `<g filter="drop-shadow(0 3px 5px #0002)">${drawn}</g>`;
  const shadow = '<ellipse cx="100" cy="174" rx="62" ry="8" opacity=".1"/>';
  // The circle lies behind the thing and is cut off by the edge. On a banner of 375 by 170 its
  // centre is at 300, 127.5 and its radius is 122.4.
  const ground = (width: number, height: number) =>
    rect(0, 0, width, height, 0, soft) + circle(width * 0.8, height * 0.75, height * 0.72, main, 'opacity=".22"');
  const text = (words: string, x: number, y: number, size: number, more = '') =>
    `<text x="${x}" y="${y}" font-size="${size}" fill="${dark}" ${font} ${more}>${words}</text>`;
  const bold = 'font-weight="700"';

  // Functions, so that only the wanted form is drawn: the name of a plain thing has no subtitle,
  // and `print` would fail on it.
  const drawings: Record<string, () => string> = {
    thing: () =>
      svg(
        200,
        200,
        `<radialGradient id="g" cy=".4" r=".75"><stop stop-color="#fff"/><stop offset="1" stop-color="${soft}"/></radialGradient>`,
        rect(0, 0, 200, 200, 0, 'url(#g)'),
        shadow,
        shaded,
      ),
    // At .72 the square is 144 wide and stands from 28 to 172, in the middle below the words.
    advert: () =>
      svg(
        200,
        200,
        ground(200, 200),
        print(subtitle, 34, dark, 176),
        `<g transform="translate(28 50) scale(.72)">${shadow}${shaded}</g>`,
      ),
    // The square reaches past the right and lower edges, but the shadow, whose lowest point is
    // 182, ends at 169.4 and stays just inside 170.
    banner: () =>
      svg(
        375,
        170,
        ground(375, 170),
        text(title, 24, 76, 27, bold),
        text(subtitle, 24, 105, 15),
        `<g transform="translate(214 16.5) scale(.84)">${shadow}${shaded}</g>`,
      ),
    // At .44 the square is 88 wide and ends at the right edge, 92 + 88 = 180. The ground shadow is
    // left out here.
    half: () =>
      svg(
        180,
        110,
        ground(180, 110),
        text(title, 14, 34, 17, bold),
        text(subtitle, 14, 53, 11.5),
        `<g transform="translate(92 30) scale(.44)">${shaded}</g>`,
      ),
    // The subtitle ends at 359, as far from the right edge as the bar is from the left: 16.
    heading: () =>
      svg(
        375,
        50,
        ground(375, 50),
        rect(16, 16, 4, 18, 2, main),
        text(title, 28, 31.5, 18, bold),
        text(subtitle, 359, 30.5, 13, 'text-anchor="end"'),
      ),
  };
  // An unknown form has no drawing and ends as undefined, like an unreadable name.
  const content = drawings[form]?.();
  return content ? { type: 'image/svg+xml', content: Buffer.from(content) } : undefined;
}

/**
 * The size is doubled while the viewBox keeps the drawing's own units: a banner is laid out in 375
 * by 170 and shows as 750 by 340 by default.
 */
const svg = (width: number, height: number, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 2}" height="${height * 2}" viewBox="0 0 ${width} ${height}">${parts.join('')}</svg>`;
