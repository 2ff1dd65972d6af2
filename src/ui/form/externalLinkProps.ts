import type { TouchableProps } from '@/ui/buttons/Touchable';

export interface ExternalLinkProps extends Omit<TouchableProps, 'onPress'> {
  url: string;
}

/** Addresses come from outside: none may run a script or open a file. */
export const isOutsideAddress = (url: string) => /^(https?|mailto|tel):/i.test(url.trim());
