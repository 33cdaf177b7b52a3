export interface Picture {
  width: number;
  height: number;
  svg: string;
}
