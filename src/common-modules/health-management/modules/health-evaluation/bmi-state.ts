/** What a body-mass index means. The bounds belong to the lower class. */
const classes = [
  { upTo: 18.4, text: '偏瘦', look: 'waiting' },
  { upTo: 23.9, text: '正常', look: 'good' },
  { upTo: 27.9, text: '过重', look: 'waiting' },
  { upTo: Infinity, text: '偏高', look: 'refused' },
];

/** Nothing where there is no number: what is not known is not "偏瘦", and not "偏高" either. */
export function bmiState(BMI: number | string | null | undefined) {
  const value = parseFloat(String(BMI ?? ''));
  return value > 0 ? classes.find(({ upTo }) => value <= upTo) : undefined;
}
