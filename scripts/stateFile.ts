/** Where the backend keeps its records from one start to the next. */
export const stateFile = () => process.env.DATA ?? '.local/state.json';
