import './clicks';
import { find } from './find';
import { onSubmit, sendForm } from './sendForm';

/** A sent comment stands above the others, as the server draws it. */
onSubmit(async form => {
  const { comment } = await sendForm<{ comment: string }>(form);
  find('.comments').insertAdjacentHTML('afterbegin', comment);
  form.reset();
});
