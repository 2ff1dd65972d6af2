/**
 * Packs a folder of the app's documents into an archive beside it, "sessions" into "sessions.zip", and
 * gives the archive's address. An older archive gives way. Fails when there is no such folder.
 */
export type ZipDocuments = (folder: string) => Promise<string>;
