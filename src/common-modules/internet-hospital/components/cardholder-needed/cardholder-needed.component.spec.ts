/*
 * Enters each of the three record pages twice, first with a cardholder who has no patient number,
 * then with the number added. The first entry may only point to the editor; the second has to ask
 * the hospital.
 */
import type { Type } from '@angular/core';
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { PreRegistrationListPage } from '../../pages/pre-registration-list/pre-registration-list.page';
import { QueryReportPage } from '../../pages/query-report/query-report.page';
import { RegistrationListPage } from '../../pages/registration-list/registration-list.page';

/**
 * The cardholder list is replied as enciphered JSON, so the stage has to encipher it with the same
 * keys.
 */
const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
const gateway = 'internetHospitalInterface/accessInterface';

it.each<[string, Type<{ ionViewWillEnter(): void }>]>([
  ['appointments', PreRegistrationListPage],
  ['visits', RegistrationListPage],
  ['reports', QueryReportPage],
])('nobody is shown the %s of others who bear the same name', async (_what, page) => {
  // The reply reads this variable at each request, so the reassignment below reaches the second
  // entry.
  let holder: object = { id: 7, name: '张伟' };
  const stage = setStage(page, { replies: { 'recMedicalCardholder/read/list': () => encipher([holder]) } });
  await stage.enter();
  expect(stage.sent(gateway)).toEqual([]);
  expect(stage.text).toContain('医院还没有关联“张伟”的档案');
  await stage.tap('前往维护');
  expect(stage.opened).toEqual([['internet-hospital/update-medical-card-holder', { holderId: 7 }]]);

  holder = { ...holder, patientId: 'P1' };
  await stage.leave();
  await stage.enter();
  // Exactly one request in all, which also shows that re-entering asked for the cardholder again.
  expect(stage.sent(gateway)).toHaveLength(1);
  expect(stage.text).not.toContain('前往维护');
});
