/*
 * Draws an SVG portrait for a sample person on request, with nothing stored. The file name gives
 * the user id, the id finds the person, and id, sex, birthday and role settle colours and shapes,
 * so the same person gets the same picture each time.
 */
import { UserRoleType } from '../../src/core/login/user-detail-info';
import type { StoredFile } from '../framework/files';
import { type Person, crowdPerson, people } from './people';

const grounds = ['#e3ead9', '#cfe6ea', '#f6e6de', '#dcebf5', '#ece4f3', '#dff0ea', '#f5ecd4'];
/**
 * As many colours as there are grounds, and both are picked with step 1, so they pair up by
 * position: user 1001 gets the first of each. Reordering one list changes the pairs.
 */
const clothes = ['#6b8f71', '#b5738a', '#4a78a8', '#7a6bb0', '#58a08f', '#c08552', '#5b7089'];
const youngHair = ['#33302f', '#4a3328', '#2d2a2a', '#5a3d2b'];
const skin = '#f1c6a3';
const shoulders = 'M12 100c0-20 13-29 26-31h24c13 2 26 11 26 31z';

const path = (fill: string, d: string) => `<path fill="${fill}" d="${d}"/>`;
const lines = (colour: string, d: string) =>
  `<path fill="none" stroke="${colour}" stroke-width="2.4" stroke-linecap="round" d="${d}"/>`;

/** The picture of a sample person, as "people/1001.svg" on the file host. */
export function portrait(name: string): StoredFile | undefined {
  // A name of another form gives NaN here, which matches nobody in the list or the crowd, so the
  // result is undefined.
  const userId = Number(/^people\/(\d+)\.svg$/.exec(name)?.[1]);
  const person = people.find((item) => item.userId === userId) ?? crowdPerson(userId);
  return person && { type: 'image/svg+xml', content: Buffer.from(draw(person)) };
}

/**
 * The parts are painted in order, later ones over earlier ones, so the coat comes last to cover
 * the clothes.
 */
function draw({ userId, sex, birthday, roleType }: Person): string {
  const pick = (colours: string[], step: number) => colours[Math.floor(userId / step) % colours.length];
  // Compared as text: 1964-12-03 is below 1965 and gets grey hair, 1965-01-01 is not. Younger hair
  // changes with every third id.
  const hair = birthday < '1965' ? '#b9c0c4' : pick(youngHair, 3);
  const isWoman = sex === '女';
  const parts = [
    isWoman && path(hair, 'M28 40c0-18 9-27 22-27s22 9 22 27c0 12 3 20 6 27-8 6-48 6-56 0 3-7 6-15 6-27z'),
    path(pick(clothes, 1), shoulders),
    path('#f3f1ee', isWoman ? 'M38 69h24c-2 9-22 9-24 0z' : 'M38 69h24l-12 15z'),
    path(skin, 'M42 52h16v17a8 8 0 0 1-16 0z'),
    '<path opacity=".1" d="M42 56h16v4c-4 4-12 4-16 0z"/>',
    `<rect fill="${skin}" x="33" y="22" width="34" height="37" rx="17"/>`,
    path(
      hair,
      isWoman
        ? 'M32 41c-2-16 6-25 18-25s20 9 18 25c-3-8-8-13-13-15-5 7-14 12-23 15z'
        : 'M31 42c-3-17 6-28 20-28 13 0 21 9 18 28-1-6-3-10-6-13-9 3-20 3-26 0-3 3-5 7-6 13z',
    ),
    userId % 5 === 4 &&
      lines('#4b4f52', 'M36 42a5 5 0 1 0 10 0a5 5 0 1 0-10 0M54 42a5 5 0 1 0 10 0a5 5 0 1 0-10 0M46 42h8'),
    roleType === UserRoleType.Doctor && coat,
  ];
  // Parts that do not apply are false and must be filtered out, or join would write the word into
  // the picture.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="160" viewBox="0 0 100 100">${path(
    pick(grounds, 1),
    'M0 0h100v100H0z',
  )}<g transform="translate(3 8) scale(.94)">${parts.filter(Boolean).join('')}</g></svg>`;
}

/** White, open at the neck, with a stethoscope. */
const coat = [
  path('#fff', shoulders),
  path('#7dbac5', 'M39 69h22L50 93z'),
  path(skin, 'M42 66h16v3a8 8 0 0 1-16 0z'),
  lines('#cddbdf', 'M38 69l12 25 12-25M50 94v6M26 100v-9M74 100v-9'),
  lines('#1f5563', 'M35 69.500c-3 7-2 13 0 18M65 69.500c2 5 2 9 1 13'),
  '<circle cx="65.500" cy="87" r="4" fill="#fff" stroke="#1f5563" stroke-width="2.600"/>',
].join('');
