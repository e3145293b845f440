/*
 * Turns the server's recommendation into the two package slots that the interpretation page shows,
 * by laying the named values over fixed defaults.
 */
import { toCents } from '@core/payment/money';
import type { RecommendedPackageSlot, VtqRecommendation } from '../../examinations';

/**
 * Shared by both defaults, and thus never to be changed in place.
 */
const nothing = { name: '', packages: [], packageCommodityId: 0, hidden: true };

const DEFAULT_PACKAGE: readonly RecommendedPackageSlot[] = [
  { ...nothing, eName: 'baseExamination', pic: 'assets/imgs/vtq/recommend-img1.png' },
  { ...nothing, eName: 'recommendExamination', pic: 'assets/imgs/vtq/recommend-img2.png' },
];

/** Both slots, of which those show that the server recommends. None without a recommendation. */
export function recommendedPackages(recommendation: VtqRecommendation | null | undefined): RecommendedPackageSlot[] {
  if (!recommendation) return [];
  return DEFAULT_PACKAGE.map((slot) => {
    const { eName } = slot;
    const packages = recommendation[eName];
    // A copy, so that a caller who changes the slot leaves the default as it is.
    if (!packages) return { ...slot };
    // `find` over a list of one keeps a price only where `toCents` gives something truthy: 398
    // stays 398, while 0 becomes undefined.
    return {
      ...slot,
      packages,
      price: [recommendation[`${eName}ActualPrice`]].find(toCents),
      name: recommendation[`${eName}PackageName`] ?? slot.name,
      packageCommodityId: recommendation[`${eName}PackageId`] ?? slot.packageCommodityId,
      hidden: false,
    };
  });
}
