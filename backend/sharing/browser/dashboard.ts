import './clicks';
import './days';

// In the app's frame each page takes the place of the last: the browser's Back belongs to the app.
if (parent !== window) {
  document.addEventListener('click', event => {
    const link = (event.target as Element).closest('a');
    if (!link) return;
    event.preventDefault();
    location.replace(link.href);
  });
}
