/** Who sells a commodity. */
export enum BusinessType {
  /** The mall itself; it goes through the cart. */
  Own = 0,
  /** The partner pharmacy, on its own pages. */
  Partner = 1,
}

/** What is no plain goods. */
export enum StoreCommodityCatalogueType {
  VipMember = 11,
  ExamPackage = 12,
  ExperienceVoucher = 15,
}
