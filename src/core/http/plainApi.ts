import axios from 'axios';

/** For absolute addresses outside the API: no headers of the app, no credentials. */
export const plainApi = axios.create();
