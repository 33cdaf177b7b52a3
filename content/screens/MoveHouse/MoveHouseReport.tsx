import { Button, Column, Component, Loader, Popup, RichText, Rows, Text, Use } from "../kit";

/** A player who has taken this one's floor. */
export const ReportItem = (
  <Component width={606} height={128} art="row" opaque>
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={18} top={20} touchable={false} />
    <Text name="txt_title" look="song" size={24} left={110} top={12} width={160} height={36} />
    <Text name="txt_name" look="body" size={24} left={240} top={12} width={190} height={36} />
    <RichText
      name="txt_desc"
      look="small"
      size={22}
      left={116}
      top={48}
      width={330}
      height={62}
      valign="top"
    />
    <Text name="txt_time" look="small" align="right" right={24} top={14} width={140} height={32} />
    <Button name="btn_replay" look="jade" small width={130} right={18} top={46}>
      回放
    </Button>
  </Component>
);

/** The players who have driven the player out. */
export default (
  <Popup title="喬遷戰報" width={690} pad={[72, 40, 44, 40]} controllers={{ c_hasData: ["list", "nobody"] }}>
    <Column height={680}>
      <Rows item="ReportItem" grow={1} at={{ c_hasData: { show: "list" } }} />
      <Column cover center gap={18} touchable={false} at={{ c_hasData: { show: "nobody" } }}>
        <Loader art="resource/assets/image/head/mansion_1.png" width={220} height={220} />
        <Text look="body" align="center" width={420}>
          鄰里和睦，暫無戰報
        </Text>
      </Column>
    </Column>
  </Popup>
);
