/** What an item of a treatment plan is. */
export enum TreatmentType {
  NonDrug = 1,
  Drug = 2,
}

/** How a stage of an immunization program differs from the one before it. */
export enum VariationType {
  New = 1,
  Up = 2,
  Down = 3,
  Stopped = 4,
}
