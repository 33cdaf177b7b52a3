import { Button, Column, Component, Cost, Loader, Picture, Popup, Row, SceneButton, Text } from "../kit";

/** The buttons under the bank on the map, out of the way of fingers that tap its steps. */
export const OperationBankView = (
  <Component width={240} height={160} controllers={{ c1: ["alone", "trading"] }}>
    <Row left={0} right={0} bottom={0} height={122} gap={24} justify="center">
      <SceneButton name="btn_mining" art="signMine" title="挖礦" />
      <SceneButton name="btn_upLvl" art="arrowUp" title="擴建" />
    </Row>
  </Component>
);

/** A value of this level and of the next one, if there is one. */
const change = (label: string, now: string, next: string, at = {}, text = "") => (
  <Row height={44}>
    <Text look="small" width={150}>
      {label}
    </Text>
    <Text name={now} look="song" align="right" grow={1}>
      {text}
    </Text>
    <Picture art="next" width={30} height={30} margin={[0, 12]} at={at} />
    <Text name={next} look="good" width={130} at={at}>
      {text}
    </Text>
  </Row>
);

const rises = { fullControl: { show: ["rising", "waiting"] } };

export const BankBuildView = (
  <Popup title="錢莊" width={620} gap={14} controllers={{ fullControl: ["rising", "full", "waiting"] }}>
    <Row height={230} art="inset" justify="center">
      <Loader name="bgLoad" width={260} height={220} fit="contain" />
      <Text name="txt_bankLv" look="heading" right={24} top={14} width={100} align="right" />
    </Row>
    <Column art="card" pad={[14, 24]} gap={0}>
      {change("點擊收益", "txt_clickMoney", "txt_clickMoneyNext", rises)}
      {change("店鋪加成", "txt_shopAdd", "txt_shopAddNext", rises)}
      {change("店鋪數量", "txt_shopNum", "txt_shopNumNext", rises, "暫未開啟")}
      <Column name="autoGroup">{change("自動點擊", "txt_autoClick", "txt_autoClickNext", rises)}</Column>
    </Column>
    <Row height={50} justify="center" at={rises}>
      <Cost name="costComp" plain />
    </Row>
    <Row height={92} justify="center">
      <Button name="btn_build" at={{ fullControl: { show: "rising" } }}>
        擴建
      </Button>
      <Row cover justify="center" at={{ fullControl: { show: "full" } }}>
        <Text look="song" fit="both">
          已達最高級
        </Text>
      </Row>
      <Row cover justify="center" at={{ fullControl: { show: "waiting" } }}>
        <Text name="txt_condition" look="song" size={26} align="center" grow={1} />
      </Row>
    </Row>
  </Popup>
);

export const BuildCreateUpView = (
  <Popup title="擴建成功" width={600} gap={14}>
    <Row height={230} art="inset" justify="center">
      <Loader name="buildLoaderOld" width={260} height={220} fit="contain" />
      <Text name="txt_lvl" look="heading" right={24} top={14} width={100} align="right" />
    </Row>
    <Column art="card" pad={[14, 24]} gap={0}>
      {change("點擊收益", "txt_moneySpeed", "txt_moneySpeedNext")}
      {change("店鋪加成", "txt_guyNum", "txt_guyNumNext")}
      <Column name="autoGroup">{change("自動點擊", "txt_autoClick", "txt_autoClickNext")}</Column>
    </Column>
  </Popup>
);
