import { Touchable } from '@/ui/buttons/Touchable';
import { isOutsideAddress, type ExternalLinkProps } from './externalLinkProps';

/** Opens an address in a new tab. */
export function ExternalLink({ url, ...props }: ExternalLinkProps) {
  const link = isOutsideAddress(url)
    ? { href: url, hrefAttrs: { target: '_blank', rel: 'noreferrer noopener' } }
    : undefined;
  return <Touchable accessibilityRole="link" {...link} {...props} />;
}
