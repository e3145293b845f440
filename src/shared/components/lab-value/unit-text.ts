const raised = (sign: string) => '⁻⁰¹²³⁴⁵⁶⁷⁸⁹'.charAt('-0123456789'.indexOf(sign));

/** A unit as it is printed: the servers' "10^9/L" reads "×10⁹/L", and "ml/min/1.73m^2" ends in "m²". */
export function unitText(unit: string | null | undefined): string {
  return (unit ?? '')
    .trim()
    .replace(/^[×x*]?\s*10[*^](?=-?\d)/i, '×10^')
    .replace(/\^(-?\d+)/g, (_, exponent: string) => exponent.replace(/./g, raised));
}
