using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>Version 6 of the image of the world: as version 7, but without head flags and things that players have made, and with smaller numbers.</summary>
internal static class DOR6Index
{
    public const int DORC_ONE_SIZE = 1772;
    public const int DORA_ONE_SIZE = 22;

    // 16 bits each, after the attach point and the model
    public const int DORA_OFS_TEXTURE_ID = 4;
    public const int DORA_OFS_WEAPON_TYPE = 6;

    public static RenewLayout Layout { get; } = DOR7Index.Layout with
    {
        Version = 6,
        RecordSize = DORC_ONE_SIZE,
        AttachSize = DORA_ONE_SIZE,
        ShortLooks = true,
        OwnRuns =
        [
            new(0, DOR_OFS_MYDATA_MODEL_ID, 0),
            new(DOR_OFS_MYDATA_MODEL_SCALE, DOR_OFS_MYDATA_MOVE_SPEED, 43),
        ],
        RecordRuns =
        [
            new(0, DORC_OFS_GROUP_ID, 0),
            new(DORC_OFS_CHARACTER_ID, DORC_OFS_MODEL_ID, 1),
            new(DORC_OFS_MODEL_SCALE, DORC_OFS_FACE, 44),
            new(DORC_OFS_HAIR_TYPE, DORC_OFS_HAIR_TYPE, 45),
            new(DORC_OFS_HAIR_COLOR, DORC_OFS_HAIR_COLOR, 46),
            new(DORC_OFS_CONDITION, DORC_OFS_LEVEL, 47),
            new(DORC_OFS_POS_X, DORC_OFS_ATTACH_TOP, 48),
            new(DORC_OFS_EXTDATA_TOP, DORC_OFS_EXTDATA_CHATLOG_GUILD_ID, 1048),
            new(DORC_OFS_EXTDATA_CHATLOG_GUILD_NAME, DORC_OFS_BUFF_LIST_TOP, 1064),
            new(DORC_OFS_EXTDATA_HATE_GROUP_ID, DORC_OFS_GRAVITY_RATE, 1576),
        ],
    };
}
