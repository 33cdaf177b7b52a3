/** The categories of the recruit gallery. */
export enum EmployTypeEnum {
  employ_1 = 1,
  employ_2,
  employ_3,
  employ_4,
  employ_5,
  employ_6,
}
