import { Button, Component, List, Popup, RichText } from "../kit";

export const AccountView = (
  <Popup title="登入" width={520} gap={24} align="center">
    <Button name="btn_google" width={360}>
      Google 登入
    </Button>
    <Button name="btn_facebook" look="jade" width={360}>
      Facebook 登入
    </Button>
    <Button name="btn_tourist" look="paper" width={360}>
      遊客登入
    </Button>
  </Popup>
);

export const noticeItem = (
  <Component as="button" width={560} height={460}>
    <RichText
      name="txt_des"
      lineSpacing={8}
      fit="height"
      valign="top"
      left={0}
      right={0}
      top={0}
      height={460}
    />
  </Component>
);

export const LoginNoticeView = (
  <Popup title="公告" titleName="txt_title" close="closeButton" width={660} height={700}>
    <List name="list_show" item="noticeItem" scroll="vertical" grow={1} />
  </Popup>
);
