import { Column, Component, Nobody, Picture, Popup, Rows, Stack, Text } from "../kit";

/** What became of a captive. */
export const logItem = (
  <Component width={560} height={74}>
    <Text name="txt_desc" look="body" left={12} top={14} width={392} height={40} />
    <Text name="txt_time" look="small" align="right" right={12} top={16} width={140} height={36} />
    <Picture art="divider" left={50} right={50} bottom={-10} alpha={0.7} />
  </Component>
);

/** What became of all captives. */
export default (
  <Popup
    title="大牢日誌"
    width={676}
    height={700}
    pad={[70, 40, 60, 40]}
    controllers={{ state: ["list", "nothing"] }}
  >
    <Column art="inset" grow={1} pad={[14, 18]}>
      <Stack grow={1}>
        <Rows item="logItem" cover at={{ state: { show: "list" } }} gap={0} />
        <Nobody art="jailLog" at={{ state: { show: "nothing" } }}>
          牢房空空，尚無可記之事。
        </Nobody>
      </Stack>
    </Column>
  </Popup>
);
