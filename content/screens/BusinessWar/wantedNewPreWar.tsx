import { LetterPopup } from "../kit/war";

/** Lets the player choose the letter that makes somebody wanted. */
export default (
  <LetterPopup title="發布通緝" lines={4}>
    發布
  </LetterPopup>
);
