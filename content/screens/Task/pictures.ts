import rooster from "./rooster";

export default { rooster };
