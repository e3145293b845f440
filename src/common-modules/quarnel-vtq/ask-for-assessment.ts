import { inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { underLoading } from '@core/overlays/under-loading';
import { map } from 'rxjs';
import { ModalConfirmComponent, VtqConfirmation } from './components/modal-confirm/modal-confirm.component';
import { QuarnelVtqServerApis } from './quarnel-vtq.server';

/**
 * Before an interpretation, whoever has never answered the health assessment is asked to. Gives `Done` where the
 * interpretation is to open, `Dismissed` where the questionnaire is, and nothing where the server has not answered:
 *
 *     private readonly askForAssessment = askForAssessment();
 */
export function askForAssessment(): () => Promise<VtqConfirmation | undefined> {
  const server = inject(QuarnelVtqServerApis);
  const modalUtils = inject(ModalUtils);
  const asking = underLoading();

  return async () => {
    const answers = () => server.getLastQuestionnaireHistoryContent().pipe(map((last) => last?.answerList ?? []));
    const given = await asking(answers, { onlyReads: true });
    if (!given) return undefined;
    if (given.length) return VtqConfirmation.Done;
    return modalUtils.openDialog<VtqConfirmation>(ModalConfirmComponent, {}, { backdropDismiss: false });
  };
}
