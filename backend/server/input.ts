import type { FastifyRequest } from 'fastify';
import { Refusal } from './Refusal';

type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The JSON object that was sent; unknown fields are the reader's to ignore. */
export function bodyOf(request: FastifyRequest): Fields {
  if (request.body === undefined || request.body === null) return {};
  if (!isRecord(request.body)) throw new Refusal(400, 'The body has to be a JSON object.');
  return request.body;
}

export const queryOf = (request: FastifyRequest) => request.query as Record<string, string>;

/** A whole number of the address, as in "/vesks/:id/". */
export const idOf = (request: FastifyRequest, name = 'id') =>
  wholeNumber((request.params as Fields)[name], name);

/** Accepts numbers and their decimal text. */
export function wholeNumber(value: unknown, name: string): number {
  const isId =
    typeof value === 'number' ? Number.isSafeInteger(value) : /^\d{1,15}$/.test(`${value}`);
  if (!isId) throw new Refusal(400, `"${name}" has to be a whole number.`);
  return Number(value);
}

export function textOf(value: unknown, name: string): string {
  if (typeof value !== 'string') throw new Refusal(400, `"${name}" has to be a text.`);
  return value;
}

const LONGEST_NAME = 150;

/** A name goes to everybody with each list that has it. */
export function nameOf(value: unknown, name: string): string {
  const text = textOf(value, name).trim();
  if (text.length > LONGEST_NAME) {
    throw new Refusal(400, `"${name}" may have ${LONGEST_NAME} characters at most.`);
  }
  return text;
}

export function oneOf<T extends string>(
  value: unknown,
  choices: Record<string, T>,
  name: string,
): T {
  const choice = Object.values(choices).find(each => each === value);
  if (!choice) {
    throw new Refusal(400, `"${name}" has to be one of: ${Object.values(choices).join(', ')}.`);
  }
  return choice;
}
