import { createWriteStream, mkdirSync } from 'node:fs';
import { rm, stat } from 'node:fs/promises';
import { pipeline } from 'node:stream/promises';
import fastifyMultipart from '@fastify/multipart';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { nanoid } from 'nanoid';
import type { MediaFiles } from '../store/MediaFiles';
import { Refusal } from './Refusal';

export interface FormPart {
  name: string;
  /** Null for texts. */
  filename: string | null;
  type: string | null;
  /** Bytes. */
  size: number;
  /** Null for files. */
  value: string | null;
  /** Where the file waits until the request is answered; `files.keep(path, name)` keeps it. */
  path: string | null;
}

declare module 'fastify' {
  interface FastifyRequest {
    /** The parts of a multipart form, in the order in which they came. */
    form: FormPart[];
  }
}

export function readForms(app: FastifyInstance, files: MediaFiles) {
  app.decorateRequest('form');
  app.register(fastifyMultipart, {
    limits: { fileSize: Infinity, fieldSize: 1024 * 1024, parts: 1000 },
  });
  app.addHook('onRequest', async request => {
    request.form = [];
  });
  app.addHook('preHandler', async request => {
    if (request.isMultipart()) await readParts(request, files).catch(refuseBroken);
  });
  app.addHook('onResponse', async request => {
    for (const { path } of request.form) if (path) await rm(path, { force: true });
  });
}

/** What is wrong with a form has no code; a full disk has one. */
function refuseBroken(error: Error & { code?: string }): never {
  if (error.code) throw error;
  throw new Refusal(400, `This form can't be read: ${error.message}.`);
}

async function readParts(request: FastifyRequest, files: MediaFiles) {
  for await (const part of request.parts()) {
    const { fieldname: name, mimetype } = part;
    if (part.type === 'field') {
      const value = String(part.value ?? '');
      const size = Buffer.byteLength(value);
      request.form.push({ name, filename: null, type: mimetype, size, value, path: null });
      continue;
    }
    mkdirSync(files.path('incoming'), { recursive: true });
    const path = files.path(`incoming/${nanoid()}`);
    await pipeline(part.file, createWriteStream(path));
    const { size } = await stat(path);
    request.form.push({ name, filename: part.filename, type: mimetype, size, value: null, path });
  }
}

export function filePart(request: FastifyRequest, name: string) {
  const part = request.form.find(each => each.name === name);
  if (!part?.path) throw new Refusal(400, `The form has no file "${name}".`);
  return part as FormPart & { path: string; filename: string };
}

export function textPart(request: FastifyRequest, name: string) {
  return request.form.find(each => each.name === name)?.value ?? undefined;
}
