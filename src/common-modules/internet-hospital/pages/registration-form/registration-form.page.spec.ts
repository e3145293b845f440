/*
 * Fills in and confirms the booking form for an appointment, then checks the phone number in the
 * enciphered request, or that no request went out. The campus context is set before the page is
 * built, and the result dialog is replaced by one that answers at once.
 */
import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { CampusEntry, registrationContext } from '../../campuses';
import { RegistrationFormPage } from './registration-form.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
const gateway = 'internetHospitalInterface/accessInterface';
const editor = ['internet-hospital/update-medical-card-holder', { holderId: 7 }];
const stored = { id: 7, name: '周建国', phoneNo: '13800001001', patientId: 'P1' };

describe('RegistrationFormPage', () => {
  // Read anew at each cardholder request, so a test can change the stored data between two
  // entries.
  let holder: object;

  function stageWith(basicInfo?: object) {
    // The page copies both values into its fields when it is created, so setting them later would
    // have no effect.
    Object.assign(registrationContext, { ENTRY: CampusEntry.Appointment, HOSPITAL: 'M' });
    // Stands for a user who closes the dialog straight away: a successful booking counts as
    // confirmed.
    const openDialog = async (_component: unknown, { response }: { response: { success: boolean } }) =>
      response.success;
    return setStage(RegistrationFormPage, {
      params: { pbxh: 'B1', zzlxid: 2, holderId: 7, basicInfo },
      replies: {
        'recMedicalCardholder/read/detail': () => encipher(holder),
        [gateway]: encipher({ success: true, yyxh: 5 }),
      },
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });
  }

  beforeEach(() => (holder = stored));

  it('books with the phone number that was typed, also after a new login, and with the stored one after its change', async () => {
    const stage = stageWith();
    await stage.enter();
    stage.page.phone = '139';
    // Entering again loads the cardholder a second time, and must leave the typed 139 alone.
    await stage.enter();
    await stage.tap('确认预约');
    await stage.tap('编辑');
    // The visit to the editor comes first, so this time the stored 137 has to replace the typed
    // number.
    holder = { ...stored, phoneNo: '137' };
    await stage.enter();
    await stage.tap('确认预约');
    // Bookings are sent enciphered, so the number has to be deciphered out of each body.
    const phones = stage.sent(gateway).map((body) => {
      const { encodeString } = body as { encodeString: string };
      return JSON.parse(strDecode(encodeString, ...settings.signatureKeys)).params.lxdh;
    });
    expect(phones).toEqual(['139', '137']);
  });

  // The first case ends in the cardholder editor, the second closes the page without a result. The
  // clock is real here, and the day in the second case lies in the past for it.
  it.each<[string, object, object | undefined, object]>([
    ['somebody whom the hospital has no number of', { ...stored, patientId: '' }, undefined, { opened: [editor] }],
    ['hours that have ended', stored, { day: '2024-03-05', hours: '09:00-10:00' }, { closedWith: [undefined] }],
  ])('books nothing for %s', async (_case, cardholder, basicInfo, then) => {
    holder = cardholder;
    const stage = stageWith(basicInfo);
    await stage.enter();
    await stage.tap('确认预约');
    expect(stage.sent(gateway)).toEqual([]);
    expect(stage).toMatchObject(then);
  });
});
