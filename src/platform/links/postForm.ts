/** Only a browser has pages that send forms. */
export function postForm(_address: string, _values: Record<string, string>): void {}
