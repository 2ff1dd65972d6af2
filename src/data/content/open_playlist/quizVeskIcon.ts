/** The server wants an icon of every vesk; those of a quiz never show one. */
export const quizVeskIcon = { id: 2, name: '', image: '' };
