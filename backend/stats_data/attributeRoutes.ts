import type { FastifyRequest } from 'fastify';
import type {
  AttributeValueRecord,
  EAggregatedFields,
  ESortBy,
  GuestsAttributeData,
} from '@/data/stats/statsRecords';
import { hasAnswered, hasCommented, hasViewed } from '../content/learnerRecords';
import type { RegisterRoutes } from '../server/Backend';
import { idOf, queryOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import type { StoredAttribute } from './attributeRecords';
import {
  idsOf,
  type Learner,
  listOf,
  pageOf,
  readLearners,
  readOrganization,
  readVesks,
} from './statsQuery';
import { hasPicked } from './usersRoutes';

const PAGE_SIZE = 10;

/** What the organization knows of its learners, and what these did with a vesk. */
export const attributeRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/organization/:organization/attribute_title/', async request => {
    const organization = readOrganization(request, store);
    const learners = readLearners(request, store, readVesks(request, store));
    const attributes = store.attributes
      .all()
      .filter(each => each.organization === organization)
      .map(({ id, title, values }) => {
        const { page } = pageOf(request, valuesOf(values, learners), PAGE_SIZE);
        return { id, title, values: page };
      });
    return { attributes };
  });

  app.get('/api/organization/:organization/attribute_title/:attribute/', async request => {
    const { id, title, values } = readAttribute(request, store);
    const learners = readLearners(request, store, readVesks(request, store));
    const search = (queryOf(request).search_attribute_value ?? '').trim().toLowerCase();
    const found = valuesOf(values, learners).filter(({ name }) =>
      name.toLowerCase().includes(search),
    );
    const { page, next } = pageOf(request, found, PAGE_SIZE);
    return { attributes: [{ id, title, values: page }], next };
  });

  app.get('/api/analytics/:organization/attribute_title/:attribute/', async request => {
    const { id, title, values } = readAttribute(request, store);
    const learners = readLearners(request, store, readVesks(request, store));
    const picked = idsOf(request, 'answer_ids');
    const counted = valuesOf(values, learners)
      .map(value => ({ value, counts: countAll(withValue(learners, value.id), picked) }))
      .sort(orderOf(request));
    const { page, next } = pageOf(request, counted, PAGE_SIZE);
    const shown = page.map(({ value, counts }) => ({ ...value, ...pick(request, counts) }));
    return { attributes: [{ id, title, values: shown }], next };
  });

  app.get('/api/analytics/:organization/guests/', async request => {
    const learners = readLearners(request, store, readVesks(request, store));
    const guests = learners.filter(({ user }) => user.id === null);
    return pick(request, countAll(guests, idsOf(request, 'answer_ids')));
  });
};

const withValue = (learners: Learner[], value: number) =>
  learners.filter(each => each.attribute_values.includes(value));

/** Those that some learner has. */
const valuesOf = (values: StoredAttribute['values'], learners: Learner[]) => {
  const present = new Set(learners.flatMap(each => each.attribute_values));
  return values.filter(({ id }) => present.has(id));
};

function readAttribute(request: FastifyRequest, store: Store) {
  const organization = readOrganization(request, store);
  const attribute = store.attributes.get(idOf(request, 'attribute'));
  if (attribute?.organization !== organization) {
    throw new Refusal(404, 'This attribute does not exist.');
  }
  return attribute;
}

const countAll = (learners: Learner[], picked: number[]): GuestsAttributeData => ({
  views_absolute: learners.filter(hasViewed).length,
  answers_absolute: learners.filter(
    each => hasAnswered(each) && (!picked.length || hasPicked(each, picked)),
  ).length,
  comments_absolute: learners.filter(hasCommented).length,
  total_users_count: learners.length,
});

const fieldNames: Record<EAggregatedFields, keyof GuestsAttributeData> = {
  views: 'views_absolute',
  answers: 'answers_absolute',
  comments: 'comments_absolute',
  total_users_count: 'total_users_count',
};

/** Exactly the counts that were asked for. */
function pick(request: FastifyRequest, counts: GuestsAttributeData): Partial<AttributeValueRecord> {
  const asked = listOf(request, 'aggregated_fields', name => {
    if (typeof name === 'string' && Object.hasOwn(fieldNames, name)) {
      return fieldNames[name as EAggregatedFields];
    }
    throw new Refusal(400, '"aggregated_fields" names an unknown count.');
  });
  return Object.fromEntries(asked.map(field => [field, counts[field]]));
}

const sorts: Record<ESortBy, (counts: GuestsAttributeData) => number> = {
  views_absolute: counts => counts.views_absolute,
  answers_absolute: counts => counts.answers_absolute,
  comments_absolute: counts => counts.comments_absolute,
  views_percentage: counts => counts.views_absolute / counts.total_users_count,
  answers_percentage: counts => counts.answers_absolute / counts.total_users_count,
  comments_percentage: counts => counts.comments_absolute / counts.total_users_count,
};

function orderOf(request: FastifyRequest) {
  const { sort_by: by = 'views_percentage', sort_direction: direction = 'desc' } = queryOf(request);
  if (!Object.hasOwn(sorts, by)) throw new Refusal(400, '"sort_by" has an unknown value.');
  const sizeOf = sorts[by as ESortBy];
  const sign = direction === 'asc' ? 1 : -1;
  return (one: { counts: GuestsAttributeData }, other: { counts: GuestsAttributeData }) =>
    sign * (sizeOf(one.counts) - sizeOf(other.counts));
}
