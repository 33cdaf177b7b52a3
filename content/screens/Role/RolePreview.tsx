import { List, Popup, RoundButton } from "../kit";

/** All grades, one beside the other. */
export default (
  <Popup title="身份預覽" pad={[60, 34, 62, 34]}>
    <List
      name="list"
      item="RolePreviewItem"
      layout="row"
      scroll="horizontal"
      selection="none"
      virtual
      paged
      width={572}
      height={496}
    />
    <RoundButton name="btn_left" sign="previous" left={0} top={221} />
    <RoundButton name="btn_right" sign="next" right={0} top={221} />
  </Popup>
);
