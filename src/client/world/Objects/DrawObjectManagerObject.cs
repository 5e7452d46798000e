namespace yxMobile;

/// <summary>A character or thing in the world, as the server tells of it.</summary>
public sealed partial class DrawObjectManagerObject
{
    public int m_characterGroupId;
    public int m_characterId;
    public string m_name = "";
    public Vector3D m_nowPos = new();

    /// <summary>Degrees.</summary>
    public float m_nowRotate;
    public int m_modelRadiusXZ, m_modelAddBattleRadiusXZ;

    /// <summary>Hundredths.</summary>
    public int getModelScale() => NotBuilt.Yet<int>();

    public DispBBox? getDispBBox() => NotBuilt.Yet<DispBBox?>();
}
