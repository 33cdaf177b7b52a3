export enum ERoleSex {
  MAN = 1,
  WOMAN = 2,
}
