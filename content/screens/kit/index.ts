/**
 * What screens are written with. A file "content/screens/<Package>/<Item>.tsx" exports an item of that name by
 * default, and further ones by name:
 *
 *     export default (
 *       <Popup title="改名">
 *         <Field name="txt_name" prompt="最多八個字" maxLength={8} />
 *         <Row justify="center" gap={40}>
 *           <Button name="btn_cancel" look="paper">取消</Button>
 *           <Button name="btn_ok">確定</Button>
 *         </Row>
 *       </Popup>
 *     );
 *
 * Rows and columns place everything, for every height of the screen; `left`, `top` … place by hand. A box with a
 * name is a group that code can hide and move. `at` tells what changes with the pages of a controller:
 * `at={{ state: { show: "done" } }}`. A component inside another one becomes an item of its own.
 *
 * Look at the result: node tools/run.mjs tools/screens/preview.ts out.png Package/Item
 */
export * from "./arrival";
export * from "./buttons";
export * from "./choosing";
export * from "./elements";
export * from "./entrance";
export * from "./fire";
export * from "./frames";
export * from "./motion";
export * from "./people";
export * from "./pieces";
export * from "./place";
export type { Children, ScreenElement } from "./ScreenElement";
export * from "./targets";
export * from "./wardrobe";
