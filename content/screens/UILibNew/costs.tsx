import { Component, Loader, Picture, RichText, RoundButton, Row } from "../kit";

/** An item with its counts: on a dark purse, or without it on paper. */
function cost({
  plate = true,
  add = false,
  width = 190,
}: {
  plate?: boolean;
  add?: boolean;
  width?: number;
}) {
  return (
    <Component
      as="button"
      width={width}
      height={48}
      opaque
      controllers={{ c1: { name: "c1", pages: ["plate", "plain"], selected: plate ? 0 : 1 } }}
    >
      <Picture name="img_di" art="purse" cover at={{ c1: { show: "plate" } }} />
      <Row cover pad={[0, add ? 46 : 18, 0, 4]} gap={6}>
        <Loader name="icon" width={44} height={44} />
        <RichText
          name="title"
          look={plate ? "onDark" : "body"}
          size={24}
          wrap={false}
          grow={1}
          align={plate ? "center" : "left"}
        />
      </Row>
      <RoundButton name="btn_add" sign="plus" right={0} top={0} visible={add} />
    </Component>
  );
}

export const btnResCost = cost({});
export const btnResAdd = cost({ add: true, width: 210 });
export const btnResCostNoBG = cost({ plate: false });
export const btnResCostNew = cost({ width: 150 });

/** The price in the groove of a button. */
export const costInButton = (
  <Component as="button" width={180} height={48}>
    <Loader name="icon" left={0} top={0} width={48} height={48} />
    <RichText
      name="title"
      look="number"
      size={24}
      fit="shrink"
      align="center"
      left={46}
      right={4}
      top={8}
      height={30}
    />
  </Component>
);
