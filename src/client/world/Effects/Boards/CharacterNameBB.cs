namespace gameMainParts;

/// <summary>The board over a character's head: name, bars, icons, balloons. It only shows what it is told. A unit is a pixel of a screen 720 high.</summary>
public sealed partial class CharacterNameBB : Behaviour
{
    /// <summary>World units for one of the board: the least, the most, and the most on large screens. Farther boards shrink with their characters.</summary>
    private const float LeastScale = 0.02f, MostScale = 1.15f, BaseScale = 0.77f;
    private const float HeadsetScale = 0.25f;

    /// <summary>A board stays so many units below the top of the screen.</summary>
    private const float TopMargin = 80;

    /// <summary>Share of the screen's height. Over a board that stands higher, a cast bar would reach the target panel.</summary>
    private const float HighestCastBar = 0.78f;
    private const float m_nameHeightOffset = 0;
    private const float HpBarY = 0, BuffRowX = -24, BuffRowY = -20;
    private const int HpBarWidth = 72, HpBarHeight = 8, CastBarWidth = 110;
    private const int TextDepth = 12, IconDepth = 11;

    /// <summary>Where a board waits until it is told its place.</summary>
    private static readonly Vector3 s_farAway = new(1_000_000, 0, 0);

    private readonly Node m_objFront;
    private readonly ZQLimitScaleBillboard m_limitScaleBB;

    /// <summary>Rides on top of the rows and carries all that stands above them.</summary>
    private readonly Node _top;

    // Most boards never show these, so they are made when they are first needed.
    private SimpleHpBar? m_hpBar;
    private SkillCastBar? m_skillCastBar;
    private BuffIconListBar? m_buffIconListBar;
    private Node? m_partyTargetMarkList;

    private Camera? _camera;

    internal CharacterNameBB(Node root)
    {
        root.LocalPosition = s_farAway;
        m_limitScaleBB = root.Add(new ZQLimitScaleBillboard { m_baseScale = BaseScale, m_limitMinScale = LeastScale, m_limitMaxScale = MostScale });
        m_objFront = root.Add("Front");
        m_nameGroup = m_objFront.Add("NameGroup");
        m_nameGroup.Active = false;
        m_labelName = Row("Name", TextStyle.Strong with { Weight = TextStyle.Title.Weight });
        m_labelTitle = Row("Title", TextStyle.Small);
        m_labelGuildName = Row("Guild", TextStyle.Small);
        _top = m_objFront.Add("Top");
        Arrange();
    }

    public int CharacterGroupId { get; private set; }

    public int CharacterId { get; private set; }

    /// <summary>Above the feet, before the model's scale.</summary>
    public float NameHeight { get; set; } = -1;

    public float ModelScale { get; set; } = 1;

    /// <summary>The character's feet, in the engine's space.</summary>
    public Vector3 BasePosition { get; set; } = s_farAway;

    public float FrontOffset
    {
        get => m_objFront.LocalPosition.Z;
        set
        {
            if (FrontOffset != value)
            {
                m_objFront.LocalPosition = new(0, 0, value);
            }
        }
    }

    public bool IsShowFixedSize
    {
        get => m_limitScaleBB.m_showFixedSize;
        set => m_limitScaleBB.m_showFixedSize = value;
    }

    /// <summary>Its place lies in the picture.</summary>
    public bool IsRendered { get; private set; }

    public void setCharacterId(int groupId, int id) => (CharacterGroupId, CharacterId) = (groupId, id);

    public void SetEnableHpBar(bool enable) => m_hpBar?.Node.Active = enable;

    public void SetEnableSkillCastBar(bool enable) => m_skillCastBar?.Node.Active = enable;

    /// <param name="percent">From 0 to 1.</param>
    public void SetHpBar(float percent)
    {
        m_hpBar ??= NewHpBar();
        SetEnableHpBar(true);
        m_hpBar.SetBarPercent(percent);
    }

    public void SetSkillCastBar(SkillDataSet skillDataSet, int nextSkillId, float percent, int remainingTime) =>
        ShownCastBar().SetSkillCast(skillDataSet, nextSkillId, percent, remainingTime);

    public void SetSkillCastBar(string skillName, int skillEffectType, int nextSkillId, float percent, int remainingTime) =>
        ShownCastBar().SetSkillCast(skillName, skillEffectType, nextSkillId, percent, remainingTime);

    /// <param name="buffList">Null clears the row.</param>
    public void SetBuffList(DrawObjBuffData[]? buffList, uint keyId)
    {
        if (buffList is { Length: > 0 })
        {
            m_buffIconListBar ??= m_objFront.Add("Buffs", BuffRowX, BuffRowY).Add(new BuffIconListBar { Depth = IconDepth });
        }
        m_buffIconListBar?.SetBuffList(buffList, keyId);
    }

    public void AddPartyTargetMark(int partyMemberNo, int partyCharacterId)
    {
        const float Y = 10;
        m_partyTargetMarkList ??= _top.Add("PartyTargetMarks", 0, Y);
        PartyTargetMark? mark = null;
        foreach (Node child in m_partyTargetMarkList.Children)
        {
            mark = child.Get<PartyTargetMark>() is { } other && other.PartyCharacterId == partyCharacterId ? other : mark;
        }
        if (mark?.PartyMemberNo != partyMemberNo)
        {
            (mark ?? PartyTargetMark.Create(m_partyTargetMarkList, TextDepth)).Init(partyMemberNo, partyCharacterId, CharacterGroupId, CharacterId);
        }
    }

    protected override void Started()
    {
        _camera = ZQUITools.FindUI3DCamera();
        m_limitScaleBB.m_baseScale *= MainCameraUtil.isEnableOculusRift() ? HeadsetScale : 1;
    }

    protected override void LateFrame()
    {
        Vector3 place = BasePosition + new Vector3(0, NameHeight * ModelScale + m_nameHeightOffset, 0);
        if (_camera.Live())
        {
            Vector3 seen = _camera.WorldToScreen(place);
            float top = Screen.Height - TopMargin * LayoutObject.AdjustBaseScale;
            PlaceCastBar(below: seen.Z > 0 && seen.Y > HighestCastBar * Screen.Height);
            if (seen.Z > 0 && seen.Y > top)
            {
                place.Y = _camera.ScreenToWorld(seen with { Y = top }).Y;
            }
            IsRendered = seen is { Z: > 0, X: >= 0, Y: >= 0 } && seen.X <= Screen.Width;
            if (Node.LocalRotation != _camera.Node.Rotation)
            {
                Node.LocalRotation = _camera.Node.Rotation;
            }
        }
        if (Node.Position != place)
        {
            Node.Position = place;
        }
        if (_camera.Live() && m_chatBalloonBase is { Node.Active: true } balloon)
        {
            balloon.KeepInPicture(_camera, IsRendered);
        }
        ShowSpeaker();
    }

    private SimpleHpBar NewHpBar()
    {
        SimpleHpBar bar = SimpleHpBar.Create(m_objFront.Add("HpBar", 0, HpBarY), "Bar", HpBarWidth, HpBarHeight);
        (float r, float g, float b, float a) = CharacterGroupId == GameDataSet.OBJECT_GROUP_PC ? Tones.Gauges.Hp : Tones.Gauges.EnemyHp;
        bar.SetLeftBarColor(r, g, b, a);
        (r, g, b, a) = Tones.InkDeep;
        bar.SetRightBarColor(r, g, b, a);
        return bar;
    }

    /// <summary>Near the top of the screen, as over a boss, the bar hangs below the board.</summary>
    private void PlaceCastBar(bool below)
    {
        const float AboveRows = 12, BelowBuffs = -64;
        Vector3 place = new(0, below ? BelowBuffs - _top.LocalPosition.Y : AboveRows, 0);
        if (m_skillCastBar?.Node is { } bar && bar.LocalPosition != place)
        {
            bar.LocalPosition = place;
        }
    }

    private SkillCastBar ShownCastBar()
    {
        m_skillCastBar ??= SkillCastBar.Create(_top, "CastBar", CastBarWidth);
        SetEnableSkillCastBar(true);
        return m_skillCastBar;
    }
}
