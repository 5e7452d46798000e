/*
 * Turns the raw fields of recruitments and members into display text. The short forms serve the
 * rows of the list; the Detail and Info forms put the same values into a translated pattern by
 * replacing marks such as <NAME>. The methods keep no state, so they can be called in any order.
 * Their string arguments must not be null where Length is read.
 */
using static orvParty.PartyRecruitManager.RecruitType;

namespace orvParty;

public sealed partial class PartyRecruitManager
{
    /// <summary>The texts of recruitments and members, the same in every window.</summary>
    public static class LabelHelper
    {
        /// <summary>
        /// The order of the entries is the order in which conditions are displayed. The texts are
        /// functions, so each is read when a list is made and not once for good when the class is
        /// first used.
        /// </summary>
        private static readonly (RecruitConditionFlag Flag, Func<string> Text)[] s_conditions =
        [
            (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_ANYONE_OK, static () => Texts.MES_INDEX_PT_RECRUIT_CONDITION_LABEL_ANYONE_OK),
            (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_FIRST_LOOK, static () => Texts.MES_INDEX_PT_RECRUIT_CONDITION_LABEL_FIRST_LOOK),
            (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_MATTARI, static () => Texts.MES_INDEX_PT_RECRUIT_CONDITION_LABEL_MATTARI),
            (RecruitConditionFlag.RECRUIT_CONDITION_FLAG_EARNEST, static () => Texts.MES_INDEX_PT_RECRUIT_CONDITION_LABEL_EARNEST),
        ];

        /// <summary>
        /// Takes the first that is not empty: the recruitment's name, then the owner's, then the
        /// number. With "" and "Ann" the result is made from "Ann". The number is passed on even if
        /// it is empty too.
        /// </summary>
        public static string labelName(string recruitName, string recruitNumber, string ownerName) =>
            ChatText.OneLine(recruitName.Length > 0 ? recruitName : ownerName.Length > 0 ? ownerName : recruitNumber, ChatText.LongestName);

        public static string labelDetailName(string recruitName, string recruitNumber, string ownerName) =>
            Texts.MES_INDEX_PT_RECRUIT_INFO_FORMAT_NAME.Replace("<NAME>", labelName(recruitName, recruitNumber, ownerName));

        public static string labelMemberNum(int memberNum) => $"{memberNum}/{MostMembers}";

        [Spare]
        public static string labelMemberNumOnly(int memberNum) => $"{memberNum}";

        public static string labelNumber(string number) => Texts.MES_INDEX_PT_RECRUIT_INFO_FORMAT_NUMBER.Replace("<NUMBER>", number);

        public static string labelLevel(int lvMin, int lvMax) => $"{lvMin}～{lvMax}";

        /// <summary>
        /// Unlike labelLevel, this takes the wording from the translated pattern, so the two levels
        /// may stand in either order there.
        /// </summary>
        public static string labelLevelDetail(int lvMin, int lvMax) =>
            Texts.MES_INDEX_PT_RECRUIT_INFO_FORMAT_LEVEL.Replace("<MIN>", $"{lvMin}").Replace("<MAX>", $"{lvMax}");

        /// <summary>
        /// A quest gives the zone in which it takes place, not its own name; that comes from
        /// labelType. Other types have no map and give an empty text.
        /// </summary>
        public static string labelMap(RecruitType type, string zoneName, string towerName) => type switch
        {
            RECRUIT_TYPE_ZONE or RECRUIT_TYPE_QUEST => zoneName,
            RECRUIT_TYPE_TOWER => towerName,
            _ => "",
        };

        public static string labelMapDetail(RecruitType type, string zoneName, string towerName) =>
            Texts.MES_INDEX_PT_RECRUIT_INFO_FORMAT_MAP.Replace("<MAP>", labelMap(type, zoneName, towerName));

        /// <summary>
        /// A zone gives only the label of its kind, so a caller that wants its name must ask
        /// labelMap as well.
        /// </summary>
        public static string labelType(RecruitType type, string questName, string zoneName, string towerName) => type switch
        {
            RECRUIT_TYPE_ZONE => getTypeLabel(type),
            RECRUIT_TYPE_QUEST => questName,
            RECRUIT_TYPE_TOWER => towerName,
            _ => "",
        };

        [Spare]
        public static string labelCondition(RecruitConditionFlag flags) => string.Join('、', makeConditionList(flags));

        /// <summary>
        /// Tests each entry of the table against the flags: 17 gives the texts for 1 and 16, and 0
        /// an empty list. Bits that the table does not contain are passed over.
        /// </summary>
        public static List<string> makeConditionList(RecruitConditionFlag flags) =>
            [.. s_conditions.Where(condition => (flags & condition.Flag) != 0).Select(static condition => condition.Text())];

        public static string labelComment(string comment) => ChatText.OneLine(comment, ChatText.LongestText);

        /// <summary>
        /// Looks only at whether the text is empty, never at what it says.
        /// </summary>
        public static bool isPassword(string password) => password.Length > 0;

        /// <summary>Where a member is: in another zone its name, in the player's own the cell of the map.</summary>
        /// <param name="thisZoneId">Where the player is.</param>
        /// <param name="joined">The player may know more than the zone.</param>
        public static string zoneInfoText(int thisZoneId, int zoneId, string zoneName, int posX, int posZ, bool onmap, bool joined, bool hidePos) =>
            zoneId != thisZoneId ? zoneName
            : !onmap ? Texts.MES_INDEX_PT_PLACE_MOVING
            : hidePos || !joined ? zoneName
            : Texts.MES_INDEX_PT_PLACE_POINT.Replace("<X>", $"{posX / GameDataSet.CellSize + 1}")
                .Replace("<Z>", $"{posZ / GameDataSet.CellSize + 1}");

        /// <summary>
        /// Passes joined as true, so within the player's own zone the cell is shown unless hidePos
        /// is set or the member is off the map.
        /// </summary>
        public static string labelZoneInfo(int thisZoneId, int zoneId, string zoneName, int posX, int posZ, bool onmap, bool hidePos) =>
            Texts.MES_INDEX_PT_PLACE_INFO.Replace("<INFO>", zoneInfoText(thisZoneId, zoneId, zoneName, posX, posZ, onmap, joined: true, hidePos));

        /// <summary>
        /// Passes joined as false, so the cell never appears: a member in the player's own zone
        /// gives the zone's name, or the moving text while not on the map.
        /// </summary>
        public static string labelZoneInfoForView(int thisZoneId, int zoneId, string zoneName, int posX, int posZ, bool onmap) =>
            Texts.MES_INDEX_PT_PLACE_INFO.Replace("<INFO>", zoneInfoText(thisZoneId, zoneId, zoneName, posX, posZ, onmap, joined: false, hidePos: false));
    }
}
