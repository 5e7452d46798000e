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

    public ORVPlayerCharacter? m_sprite;

    // What it casts. Times in milliseconds of the client's clock; 0 for no cast.
    public int m_castTime, m_castEffectRange, m_castSkillId, m_castSkillCastingId, m_castingEffect3dClType;
    public string m_castSkillName = "";
    public long m_castAnimTimer;
    public Vector3D m_castEffectPos = new();

    /// <returns>Where its model stands; null without one.</returns>
    public Node? getTransform() => NotBuilt.Yet<Node?>();

    /// <param name="from">Who asks.</param>
    public void setStopAtCast(bool isStopAtCast, string from) => NotBuilt.Yet();

    public void stopCastingSE() => NotBuilt.Yet();

    /// <summary>Nobody can choose it.</summary>
    public const int STATE_FLAG_NO_TARGET = 2;

    public int m_stateFlags;
}
