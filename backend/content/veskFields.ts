import type { VeskSettingsRecord } from '@/data/content/open_vesk/createVeskState';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { EShareMode } from '@/data/content/records/shareMode';
import type { StoredUser } from '../accounts/accountRecords';
import { oneOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { findImage } from './sentFiles';
import { veskIcons } from './veskIcons';

type Fields = Record<string, unknown>;
type User = Readonly<StoredUser>;

const MAX_NAME = 255;
const MAX_TEXT = 10_000;

export function nameOf(value: unknown) {
  const name = textOf(value, 'subject');
  if (name.length > MAX_NAME) {
    throw new Refusal(400, `A name has at most ${MAX_NAME} characters; this one ${name.length}.`);
  }
  return name;
}

export function longText(value: unknown, name: string) {
  const text = textOf(value, name);
  if (text.length > MAX_TEXT) throw new Refusal(400, `"${name}" is longer than ${MAX_TEXT}.`);
  return text;
}

export function flagOf(value: unknown, name: string) {
  if (typeof value !== 'boolean') throw new Refusal(400, `"${name}" has to be true or false.`);
  return value;
}

function webAddress(value: unknown, name: string) {
  const text = textOf(value, name);
  if (!/^https?:\/\//i.test(text)) throw new Refusal(400, `"${name}" has to be a web address.`);
  return text;
}

/**
 * An uploaded image is named by its id, any other by its address alone; without both there is no
 * cover. Nothing changes when neither is sent.
 */
export function coverFields(sent: Fields, user: User, store: Store) {
  if (sent.cover === undefined && sent.linked_cover_url === undefined) return {};
  const linked = sent.linked_cover_url
    ? webAddress(sent.linked_cover_url, 'linked_cover_url')
    : null;
  if (sent.cover === undefined || sent.cover === null) {
    return { cover: null, cover_url: linked, linked_cover_url: linked };
  }
  const cover = wholeNumber(sent.cover, 'cover');
  const { image } = findImage(cover, user, store);
  return { cover, cover_url: image, linked_cover_url: linked ?? image };
}

export function iconFields(sent: Fields) {
  if (sent.icon === undefined) return {};
  if (sent.icon === null) return { icon: null, icon_url: '' };
  const icon = veskIcons.find(({ id }) => id === wholeNumber(sent.icon, 'icon'));
  if (!icon) throw new Refusal(400, `There is no vesk icon ${String(sent.icon)}.`);
  return { icon: icon.id, icon_url: icon.image };
}

type Writable = keyof VeskSettingsRecord | 'subject' | 'description' | 'sharing_mode';

const readers: { [Field in Writable]: (value: unknown) => VeskRecord[Field] } = {
  subject: nameOf,
  description: (value: unknown) => longText(value ?? '', 'description'),
  is_private: (value: unknown) => flagOf(value, 'is_private'),
  discussion_enabled: (value: unknown) => flagOf(value, 'discussion_enabled'),
  skip_able: (value: unknown) => flagOf(value, 'skip_able'),
  sharing_mode: (value: unknown) => oneOf(value, EShareMode, 'sharing_mode'),
};

/** The fields of a vesk that a client may write; all others are ignored. */
export function writableVeskFields(sent: Fields, user: User, store: Store): Partial<VeskRecord> {
  const fields: Fields = { ...coverFields(sent, user, store), ...iconFields(sent) };
  for (const [name, read] of Object.entries(readers)) {
    if (sent[name] !== undefined) fields[name] = read(sent[name]);
  }
  return fields;
}
