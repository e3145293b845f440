/*
 * Pairs each kind of health record entry with a drawing and a hue. `satisfies` checks every pair
 * against `TileLook` and still leaves the exact keys in the type of the table. Hues repeat between
 * kinds, so the drawing is what tells two of them apart.
 */
import body from '@icons/body.svg';
import documentText from '@icons/document-text.svg';
import flask from '@icons/flask.svg';
import medkit from '@icons/medkit.svg';
import people from '@icons/people.svg';
import person from '@icons/person.svg';
import pulse from '@icons/pulse.svg';
import scan from '@icons/scan.svg';
import thermometer from '@icons/thermometer.svg';
import scalpel from './icons/scalpel.svg';
import syringe from './icons/syringe.svg';
import type { TileLook } from './tile-look';

/**
 * Two keys below share this one object, so a change here shows under both. Without the annotation
 * its hue would widen to `string` and the table would no longer satisfy `TileLook`.
 */
const personalHistory: TileLook = { icon: person, hue: 'hue-teal' };

/** How the health record draws the kinds of its entries, by the icon key of its entrance pages. */
export const recordTiles = {
  'daily-index': { icon: pulse, hue: 'hue-teal' },
  'clinical-symptom': { icon: thermometer, hue: 'hue-rose' },
  'physical-exam': { icon: body, hue: 'hue-green' },
  'exam-index': { icon: flask, hue: 'hue-blue' },
  'image-pathology': { icon: scan, hue: 'hue-violet' },
  immunizatton: { icon: syringe, hue: 'hue-amber' },
  operation: { icon: scalpel, hue: 'hue-rose' },
  treatment: { icon: medkit, hue: 'hue-green' },
  'family-disease-history': { icon: people, hue: 'hue-blue' },
  'disease-history': personalHistory,
  'personal-disease-history': personalHistory,
  'report-blue': { icon: documentText, hue: 'hue-violet' },
} satisfies Record<string, TileLook>;
