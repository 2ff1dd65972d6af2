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

/** By these the statistics break learners down. Answers the values of the first organization. */
export function addDemoAttributes({ store }: Backend) {
  const added = attributes.map(({ organization, title, values }) => {
    const names = values.split(',').filter(Boolean);
    const id = store.newId('attributes');
    const entries = names.map(name => ({ id: store.newId('attributeValues'), name }));
    store.attributes.put(id, { id, organization, title, values: entries });
    return { organization, ids: entries.map(entry => entry.id) };
  });
  return added
    .filter(({ organization, ids }) => organization === quillfern && ids.length > 0)
    .map(({ ids }) => ids);
}
