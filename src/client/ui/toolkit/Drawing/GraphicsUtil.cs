namespace yxMobile;

/// <summary>How a picture may be turned.</summary>
[Spare]
public static class GraphicsUtil
{
    public const int TRANS_NONE = 0, TRANS_ROT270 = 1, TRANS_ROT90 = 2, TRANS_MIRROR = 3, TRANS_MIRROR_ROT180 = 4, TRANS_ROT180 = 5, STRETCH_QUALITY_LOW = 6;
}
