namespace yxMobile;

/// <summary>The bits for the steps that a cell allows and for the edges that a line crosses. M is minus, P is plus.</summary>
public abstract class AStarAttrib
{
    public const int MV_MX = 1, MV_PX = 2, MV_MZ = 4, MV_PZ = 8;
    public const int MV_MXMZ = 16, MV_PXMZ = 32, MV_MXPZ = 64, MV_PXPZ = 128;
    public const int MV_LRT = MV_MX | MV_PX | MV_MZ | MV_MXMZ | MV_PXMZ;
    public const int MV_LRB = MV_MX | MV_PX | MV_PZ | MV_MXPZ | MV_PXPZ;
    public const int MV_ALL = MV_LRT | MV_LRB;

    public const int CROSS_MX = 1, CROSS_PX = 2, CROSS_MZ = 4, CROSS_PZ = 8;
}
