import type { SelfDiagnosisServer } from '../../src/common-modules/self-diagnosis/self-diagnosis.server';
import { hospitals } from '../dictionary/hospitals';
import { answersFor } from '../framework/operation';

const answer = answersFor<SelfDiagnosisServer>();

/** Where the hospitals of the first town lie, in degrees from whoever asks. The town's map shows some of them, too. */
const places = [
  [0.0099, -0.0093],
  [-0.0117, -0.0196],
  [0.0063, 0.0155],
  [0.0182, 0.0041],
  [-0.0224, 0.0118],
];

export const nearbyHospitalOperations = [
  answer('findNearbyHospitalList', 'PUT', 'q', 'hospital/', ({ latitude, longitude }) => ({
    rows: places.map(([north, east], index) => ({
      hospitalId: hospitals[index].hospitalId,
      hospitalName: hospitals[index].hospitalName,
      hospitalAddress: hospitals[index].address,
      latitude: Number((latitude + north).toFixed(6)),
      longitude: Number((longitude + east).toFixed(6)),
    })),
  })),
];
