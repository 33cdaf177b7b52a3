import { Button, Column, Component, List, Loader, Picture, Popup, popIn, Row, Stack, Text } from "../kit";

const page = (name: string) => ({ c1: { show: name } });

/** One place of the town: what it does for the player, and what it still lacks. */
export const InspectDetail = (
  <Popup
    title="學堂"
    width={640}
    gap={18}
    controllers={{ c1: ["rises", "top"] }}
    transitions={{ rise: popIn("loader_icon", 420) }}
  >
    <Stack height={236}>
      <Picture art="green" cover />
      <Loader
        name="loader_icon"
        left={126}
        top={0}
        width={300}
        height={236}
        pivot={[0.5, 1]}
        touchable={false}
      />
      <Component as="button" name="btn_box" right={10} bottom={10} width={92} height={92} opaque>
        <Picture art="signChest" cover />
      </Component>
    </Stack>
    <Row art="card" height={132} pad={[16, 22]} gap={18}>
      <Loader name="item_skill" width={96} height={96} />
      <Column grow={1} gap={4}>
        <Text name="txt_skillName" look="heading" size={30} height={42} />
        <Stack height={40}>
          <Text name="txt_addProg" look="body" size={24} left={0} top={0} width={236} height={40} />
          <Text
            name="txt_next"
            look="body"
            size={24}
            color="#3c8a4c"
            left={238}
            top={0}
            width={170}
            height={40}
            at={page("rises")}
          />
        </Stack>
      </Column>
    </Row>
    <Stack height={136}>
      <Text
        name="txt_condition"
        look="body"
        align="center"
        left={0}
        right={0}
        top={0}
        height={38}
        at={page("rises")}
      />
      <Button name="btn_up" left={166} top={48} width={220} at={page("rises")}>
        升級
      </Button>
      <Text look="heading" align="center" left={0} right={0} top={44} height={44} at={page("top")}>
        已達最高等級
      </Text>
    </Stack>
    <Component name="btn_closeTips" cover opaque visible={false} />
    <Column
      name="group_reward"
      left={30}
      top={266}
      width={580}
      height={204}
      art="tooltip"
      pad={[18, 20]}
      gap={10}
      visible={false}
    >
      <Text look="onDark" size={24} align="center" height={32}>
        巡視可能獲得
      </Text>
      <List
        name="list_reward"
        item="UILibNew/GridItem"
        layout="row"
        selection="none"
        align="center"
        gap={22}
        grow={1}
      />
    </Column>
  </Popup>
);
