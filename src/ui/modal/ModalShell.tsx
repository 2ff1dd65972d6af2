import { ModalPresenter, type ModalPresenterProps } from './ModalPresenter';

/** What every modal has in common: no margin unless styled, and its marks for style sheets. */
export function ModalShell({ style = { margin: 0 }, dataSet, ...props }: ModalPresenterProps) {
  const marks = {
    ...dataSet,
    cssforweb: 'modal',
    ...(props.isFullScreen && { 'is-fullscreen': '1' }),
  };
  return <ModalPresenter {...props} style={style} dataSet={marks} />;
}
