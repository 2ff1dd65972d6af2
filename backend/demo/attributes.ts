import { demoOrganizations } from '../scenarios/demoIds';
import type { Backend } from '../server/Backend';

const { quillfern, clinics } = demoOrganizations;

const attributes = [
  {
    organization: quillfern,
    title: 'Department',
    values:
      'Shop floor,Warehouse,Rentals,Repairs,Online shop,Purchasing,Accounting,Climbing school,Boat dock,Café,Marketing,People,IT,Management',
  },
  {
    organization: quillfern,
    title: 'Site',
    values: 'Harbour Street,Old Mill,Lakeside,Station kiosk,Warehouse North,Home office',
  },
  {
    organization: quillfern,
    title: 'Role',
    values: 'Trainee,Seller,Instructor,Shift lead,Site manager',
  },
  { organization: quillfern, title: 'Shift', values: 'Early' },
  // Nobody has filled this one in.
  { organization: quillfern, title: 'Language', values: '' },
  { organization: clinics, title: 'מרפאה', values: 'צפון,מרכז,דרום' },
  { organization: clinics, title: 'תפקיד', values: 'אחות,רופא,קבלה,רוקח' },
];

/** By these the statistics break learners down. Answers the values of each organization's attributes. */
export function addDemoAttributes({ store }: Backend) {
  const valuesOf = new Map<number, number[][]>();
  for (const { organization, title, values } of attributes) {
    const names = values.split(',').filter(Boolean);
    const id = store.newId('attributes');
    const entries = names.map(name => ({ id: store.newId('attributeValues'), name }));
    store.attributes.put(id, { id, organization, title, values: entries });
    const known = valuesOf.get(organization) ?? [];
    if (entries.length) valuesOf.set(organization, [...known, entries.map(entry => entry.id)]);
  }
  return valuesOf;
}
