using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>Version 8 of the image of the world: no guilds, no fights between players, and short buff entries.</summary>
internal static class DOR8Index
{
    public const int DORC_ONE_SIZE = 2844;
    public const int DORB_ONE_SIZE = 4;

    public static RenewLayout Layout { get; } = new(8)
    {
        RecordSize = DORC_ONE_SIZE,
        BuffSize = DORB_ONE_SIZE,
        OwnRuns = [new(0, DOR_OFS_MYDATA_TRANSFORM_MODEL_COUNTER, 0)],
        RecordRuns =
        [
            new(0, DORC_OFS_EXTDATA_CHATLOG_GUILD_ID, 0),
            new(DORC_OFS_EXTDATA_CHATLOG_GUILD_NAME, DORC_OFS_BUFF_LIST_TOP, 16),
            new(DORC_OFS_EXTDATA_HATE_GROUP_ID, DORC_OFS_MOVE_TGT_POS_FROM_CL, 528),
            new(DORC_OFS_EXTDATA_CONSTANT_MOVEMENT_ID, DORC_OFS_EXTDATA_CONSTANT_MOVEMENT_ID, 527),
        ],
    };
}
