import { Injectable } from '@angular/core';
import { QuestionnaireApis } from './questionnaires/questionnaire.apis';

/**
 * Every operation of the communities. They are written by subject, each class adding its own to those of the one before:
 * communities, conversations, diagnosis, members, guests, questionnaires.
 */
@Injectable({ providedIn: 'root' })
export class GroupServer extends QuestionnaireApis {}
