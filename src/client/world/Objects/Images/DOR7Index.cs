using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>Version 7 of the image of the world: as version 8, but without the own character's looks, and a record ends with the gravity.</summary>
internal static class DOR7Index
{
    public const int DORC_ONE_SIZE = 2819;
    public const int DORA_ONE_SIZE = 71;

    // Ids that do not fit into the 16 bits at their usual places; 0 for those that do.
    public const int DORA_OFS_MODEL_ID32 = 55;
    public const int DORA_OFS_TEXTURE_ID32 = 59;

    public static RenewLayout Layout { get; } = DOR8Index.Layout with
    {
        Version = 7,
        RecordSize = DORC_ONE_SIZE,
        AttachSize = DORA_ONE_SIZE,
        ShortGroup = true,
        HasOwnLooks = false,
        OwnRuns = [new(0, DOR_OFS_MYDATA_MOVE_SPEED, 0)],
        RecordRuns =
        [
            new(0, DORC_OFS_GROUP_ID, 0),
            new(DORC_OFS_CHARACTER_ID, DORC_OFS_ATTACH_TOP, 1),
            new(DORC_OFS_EXTDATA_TOP, DORC_OFS_EXTDATA_CHATLOG_GUILD_ID, 21),
            new(DORC_OFS_EXTDATA_CHATLOG_GUILD_NAME, DORC_OFS_BUFF_LIST_TOP, 37),
            new(DORC_OFS_EXTDATA_HATE_GROUP_ID, DORC_OFS_GRAVITY_RATE, 549),
        ],
    };
}
