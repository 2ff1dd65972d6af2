const SEMANTIC_VERSION = /^v?(\d+)\.\d+\.\d+(?:-[\w.-]+)?(?:\+[\w.-]+)?$/;

const major = (version: string) => Number(SEMANTIC_VERSION.exec(version.trim())?.[1] ?? NaN);

/** Minor and patch releases never count; a version that can't be read is never newer. */
export const isNewerMajor = (latest: string, installed: string) => major(latest) > major(installed);
