namespace yxMobile;

/// <summary>One character as one image of the world tells of it. Good until the next image.</summary>
public sealed class RenewObject : CharacterValues
{
    /// <summary>The body of a man; the next number is a woman's.</summary>
    public const int FirstPlayerModel = 50000;
    private const int LastPlayerModel = 50009;

    /// <summary>The values of a record that was never filled. Nobody changes it.</summary>
    internal static readonly RenewObject Blank = new();

    public int m_groupId, m_Id;

    /// <summary>The body's model.</summary>
    public int m_baseLODObjectId;
    public int m_faceNo, m_hairNo, m_hairColorNo;
    public Colour m_skinBaseColor, m_skinShadowColor;
    public AttachData[] m_attach = [];
    public readonly Vector3D m_newPos = new();

    /// <summary>Which way it looks, in degrees.</summary>
    public int m_moveRotateType;

    /// <summary>Hundredths.</summary>
    public int m_jumpRate, m_gravityRate;
    public int m_smallEmotion, m_clientGMStatusFlags, m_lockMode;

    // One array for each length that was needed, so that reading an image allocates nothing.
    private readonly Dictionary<int, AttachData[]> _attachByCount = [];
    private readonly Dictionary<int, DrawObjBuffData[]> _buffsByCount = [];

    public long Key => SearchCharaList.makeKey(m_groupId, m_Id);

    /// <summary>The model to load.</summary>
    public int ModelNo => getModelNo(FirstPlayerModel);

    public bool isPlayerModel() => m_baseLODObjectId is >= FirstPlayerModel and <= LastPlayerModel;

    /// <param name="baseModel">What a man's body is called; a woman's is the next number.</param>
    public int getModelNo(int baseModel) => isPlayerModel() ? baseModel + (m_baseLODObjectId & 1) : m_baseLODObjectId;

    public int getAttachModelId(int attachId) => AttachAt(attachId)?.m_modelId ?? 0;

    public int getAttachModelHeadFlag(int attachId) => AttachAt(attachId)?.m_headFlag ?? 0;

    public int getAttachTexId(int attachId) => AttachAt(attachId)?.m_texId ?? 0;

    /// <summary>Forgets everything, so that what an older layout lacks is not taken from another character.</summary>
    public void initialize()
    {
        CopyIdentityFrom(Blank);
        CopyMeasuresFrom(Blank);
        CopyStateFrom(Blank);
        CopyChatLogFrom(Blank);
        m_groupId = m_Id = m_baseLODObjectId = m_transformModelCounter = 0;
        m_faceNo = m_hairNo = m_hairColorNo = 0;
        m_skinBaseColor = m_skinShadowColor = default;
        m_newPos.m_value = m_moveGoalPos.m_value = default;
        m_moveRotateType = m_jumpRate = m_gravityRate = 0;
        m_hp = m_hpMax = m_smallEmotion = m_clientGMStatusFlags = m_lockMode = 0;
        m_isMoveTgtPosFromCl = m_isLinkDead = false;
        m_attach = [];
        m_buffList = [];
    }

    /// <summary>Gives both lists their lengths; the caller fills every entry.</summary>
    internal void Resize(int attachCount, int buffCount)
    {
        if (!_attachByCount.TryGetValue(attachCount, out AttachData[]? attach))
        {
            _attachByCount[attachCount] = attach = [.. Enumerable.Range(0, attachCount).Select(static _ => new AttachData())];
        }
        if (!_buffsByCount.TryGetValue(buffCount, out DrawObjBuffData[]? buffs))
        {
            _buffsByCount[buffCount] = buffs = new DrawObjBuffData[buffCount];
        }
        m_attach = attach;
        m_buffList = buffs;
    }

    private AttachData? AttachAt(int attachId)
    {
        foreach (AttachData part in m_attach)
        {
            if (part.m_attachId == attachId)
            {
                return part;
            }
        }
        return null;
    }
}
