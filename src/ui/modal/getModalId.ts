let lastId = 0;

export const getModalId = () => ++lastId;
