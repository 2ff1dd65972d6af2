import { keepRecord } from '@/platform/records/serviceRecords';

export const sessionRecording = {
  start: (projectKey: string) => keepRecord('sessionRecording', 'start', projectKey.length > 0),
  customEvent: (name: string, properties: object) =>
    keepRecord('sessionRecording', 'event', name, properties),
  setUserIdentifier: (id: string, properties: object) =>
    keepRecord('sessionRecording', 'user', id, properties),
};
