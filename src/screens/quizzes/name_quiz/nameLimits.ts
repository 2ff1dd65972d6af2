// Letters of a quiz's name, as text fields count them.
export const SHORTEST_NAME = 4;
export const LONGEST_NAME = 40;
