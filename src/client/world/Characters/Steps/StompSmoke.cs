namespace gameMainParts;

/// <summary>The sound and the dust of a character's steps. Its motions call <see cref="FuncStomp"/> where a foot comes down.</summary>
public sealed partial class StompSmoke : Behaviour
{
    private const float ParkedHeight = -10000;
    private const float HearingDistance = 1000;

    /// <summary>By ground attribute; the first is the landing after a jump.</summary>
    private static readonly string?[] FootstepSoundName =
    [
        "DROP_Designed_mono",
        null,
        "FOOTSTEP_Trainers_Snow_Compact_Walk_Fast_RR8_mono",
        "FOOTSTEP_Trainers_Gravel_Compact_Run_RR6_mono",
        "FOOTSTEP_Trainers_Gravel_Compact_Run_RR8_mono",
        "FOOTSTEP_Trainers_Gravel_Compact_Run_RR2_mono",
        "FOOTSTEP_Trainers_Snow_Compact_Walk_Fast_RR4_mono",
        "SPLASH_Small_05_mono",
        "FOOTSTEP_Generic_Metal_Hollow_Run_RR3_mono",
        "FOOTSTEP_Trainers_Wood_Boards_Walk_RR5_mono",
        "FOOTSTEP_Trainers_Wood_Boards_Walk_RR6_mono",
    ];

    /// <summary>Where the model cache parks a model, in the engine's space.</summary>
    private static readonly Vector3 s_cachePlace = new(1, -1, -1);

    /// <summary>Off while a window covers the field.</summary>
    private static bool ms_isEnableAllStompSound = true;

    public StompType m_currentType;
    public GroundAttribute m_currentAttribute;

    /// <summary>By ground attribute; null for a model without sounds.</summary>
    public SoundSource?[]? m_audioSource;
    public Vector3 m_lastPosition = new(9999);

    /// <summary>A footstep volume has set the type, and the ground does not count.</summary>
    public bool m_lockChangeFromRaycast;
    public bool m_isEnableStompSound;

    /// <summary>Nobody tells it the ground: it looks for itself.</summary>
    public bool m_isStandalone;

    public static bool isEnableAllStompSound
    {
        get => ms_isEnableAllStompSound;
        set => ms_isEnableAllStompSound = value;
    }

    public bool IsLockChangeFromRaycast => m_lockChangeFromRaycast;

    public void SetAttribute(GroundAttribute attr)
    {
        if (attr != m_currentAttribute && !m_lockChangeFromRaycast)
        {
            m_currentAttribute = attr;
            setType(GroundAttributeToStompMap(attr));
        }
    }

    public void setType(StompType tp) => m_currentType = tp is >= StompType.NONE and < StompType.MAX ? tp : StompType.NONE;

    public void SetLockChangeFromRaycast(bool f)
    {
        m_lockChangeFromRaycast = f;
        m_currentAttribute = f ? m_currentAttribute : GroundAttribute.None;
    }

    /// <summary>One step.</summary>
    /// <param name="pi">The number that every event of a motion carries.</param>
    public void FuncStomp(int pi)
    {
        FireEffect(moveF: true, isSplash: false);
        GroundAttribute ground = m_lockChangeFromRaycast ? StompToGroundAttributeMap(m_currentType) : m_currentAttribute;
        if (m_isEnableStompSound && ms_isEnableAllStompSound)
        {
            m_audioSource?[(int)(ground is >= GroundAttribute.None and <= GroundAttribute.Carpet ? ground : GroundAttribute.Stone)]?.Play();
        }
    }

    public void PlayJumpSound() => m_audioSource?[0]?.Play();

    protected override void Started()
    {
        m_lastPosition = Node.Position;
        if (m_audioSource is null && m_isEnableStompSound)
        {
            m_audioSource = Array.ConvertAll(FootstepSoundName, name => name is null ? null : Node.Add(new SoundSource
            {
                Clip = ZQResources.Load<SoundClip>("Sounds/" + name),
                Group = SoundGroup.Effects3D,
                Spatial = 1,
                RollOff = RollOff.Linear,
                MaxDistance = HearingDistance,
            }));
            Node.GetOrAdd<VolumeController>();
        }
    }

    protected override void Frame()
    {
        Vector3 place = Node.Position;
        if (place.Y == ParkedHeight)
        {
            return;
        }
        bool moved = Vector3.DistanceSquared(place, m_lastPosition) > 1 && place != s_cachePlace;
        m_lastPosition = place;
        if (m_isStandalone && moved)
        {
            LookAtGround(place);
        }
        UpdateEffects(moved);
    }
}
