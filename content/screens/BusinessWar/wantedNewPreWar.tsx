import { LetterPopup } from "../kit/war";

/** By which letter somebody becomes wanted. */
export default (
  <LetterPopup title="發布通緝" lines={4}>
    發布
  </LetterPopup>
);
