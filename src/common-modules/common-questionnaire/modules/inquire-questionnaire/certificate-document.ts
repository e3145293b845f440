import { settings } from '@core/environment/settings';
import type { Certificate } from './inquire-questionnaire.server';

/** What the page that shows a certificate's document is opened with; nothing where there is no document. */
export function documentOf(certificate: Certificate | null | undefined) {
  const { reportSignUrl, reportId } = certificate ?? {};
  return reportSignUrl ? { url: settings.serverBaseAddresses.i + reportSignUrl, reportId } : undefined;
}
