import { Component, Picture, RichText } from "../kit";

/** The message that the main task is done. It goes by itself; a tap leads to the inner estate. */
export default (
  <Component width={640} height={96}>
    <Component as="button" name="com_task" cover opaque>
      <Picture art="toast" cover />
      <Picture art="tabTasks" left={54} top={14} width={64} height={64} />
      <RichText
        name="txt_desc"
        look="onPicture"
        size={28}
        wrap={false}
        align="center"
        left={120}
        right={60}
        top={26}
        height={42}
      />
    </Component>
  </Component>
);
