namespace yxMobile;

/// <summary>One exit of a zone: a rectangle of cells that leads to another zone or to another place in this one.</summary>
public sealed class AreaWarpData
{
    public enum DispType
    {
        Default,

        /// <summary>The player picks one of several destinations.</summary>
        List
    }

    private const int HeightTolerance = 60;

    public DispType m_dispType;

    /// <summary>Walking in does not trigger it.</summary>
    public bool m_selectOnly;
    public int m_areaWarpId;
    public string m_name = "", m_toZoneName = "";

    /// <summary>Cells, both ends included.</summary>
    public int m_sx, m_sz, m_ex, m_ez;
    public int m_areaY;
    public bool m_isUseAreaY;

    /// <summary>It leads to a place in the same zone.</summary>
    public bool m_isJump;
    public bool m_existsExitArrow;
    public int m_exitArrowType, m_exitArrowRotate;
    public Vector3D m_exitArrowPos = new(-1, -1, -1);
    public ListData[] m_list = [];

    /// <param name="x">A cell.</param>
    /// <param name="z">A cell.</param>
    /// <param name="y">The height in world units.</param>
    public bool checkAreaWarpPoint(int x, int z, int y) =>
        !m_selectOnly && x >= m_sx && x <= m_ex && z >= m_sz && z <= m_ez && (!m_isUseAreaY || Math.Abs((long)y - m_areaY) <= HeightTolerance);

    /// <summary>One destination of an exit with a list.</summary>
    public sealed record ListData(int m_areaWarpId, string m_name, string m_toZoneName);
}
