import { Button, RichText, Text } from "../kit";
import { Townsman } from "../kit/war";

/** An attack that the whole town talks about. */
export const gonggaoItem = (
  <Townsman
    time={<Text name="txt_time" look="small" align="right" width={80} />}
    lines={[
      <RichText name="txt_des" size={24} wrap={false} height={36} />,
      <RichText name="txt_count" size={24} wrap={false} height={36} />,
    ]}
  >
    <Button name="btn_battle" look="red" small>
      挑戰
    </Button>
  </Townsman>
);
