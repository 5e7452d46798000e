/*
 * Plays the short scene that comes before the results of a draw. Create copies the scene and hangs
 * the controller and its event handler on the same node; SetParam then fills it with a map, a
 * person, a monster and chests chosen by the rarities, starts the motion and swaps the world's
 * light for that of the scene. Events in the motion reach Gacha2AnimeEventHandler, which passes
 * them to the window. Destroying the node gives the world its light back.
 */
namespace yxMobile;

/// <summary>The little scene after a draw: somebody strikes a monster, and chests fly out of it. While it exists, the field is not drawn.</summary>
public sealed class Gacha2AnimeController : Behaviour
{
    internal const string Folder = "Gacha2/";

    private const int Monsters = 3;

    /// <summary>Seconds before the end to which a player who is in a hurry is taken.</summary>
    private const float SkipsTo = 0.4f;

    /// <summary>
    /// The models that Create and SetParam ask for by name. One that is missing here still works,
    /// but is then read only when the scene is built.
    /// </summary>
    private static readonly string[] s_parts = ["scene", "map0", "person0", "person1", "monster0", "monster1", "monster2", "chest0", "chest1", "chest2"];

    private readonly Node m_rootMap, m_rootMonster, m_rootChara;
    private readonly ClipPlayer m_animator;
    private ClipPlayer? m_animatorChara, m_animatorMonster;
    private string _play = "";

    private CameraEffectUtil.CameraEffectStore? m_cameraStore;
    private Colour? m_tmpShadowColor, m_tmpAmbientColor, m_tmpFogColor;
    private bool m_isPush;

    private Gacha2AnimeController(Node scene)
    {
        (m_rootMap, m_rootMonster, m_rootChara) = (scene.Child("map")!, scene.Child("monster")!, scene.Child("person")!);
        m_animator = scene.Get<ClipPlayer>()!;
    }

    private enum AnimGacha
    {
        GACHA1, GACHA5, GACHA10
    }

    /// <summary>Nothing more happens in it.</summary>
    public bool IsAnimEnd { get; set; } = true;

    /// <summary>Reads one part of the scene in each call, so that a draw need not wait for all of them at once.</summary>
    /// <param name="part">Of the next call; set to 0 before the first.</param>
    public static void Preload(ref int part)
    {
        if (part < s_parts.Length)
        {
            BuiltIn.Load<Node>(Folder + s_parts[part++]);
        }
    }

    /// <returns>Null when the content lacks the scene.</returns>
    public static Gacha2AnimeController? Create()
    {
        Node? scene = BuiltIn.Load<Node>(Folder + "scene")?.Copy();
        scene?.Add<Gacha2AnimeEventHandler>();
        return scene?.Add(new Gacha2AnimeController(scene));
    }

    /// <returns>False when the content lacks somebody who acts in it.</returns>
    public bool SetParam(Gacha2Data data)
    {
        Put("map0", m_rootMap);
        bool isSuper = data.ContainsRareId(Gacha2RareId.SuperRare);
        // Next leaves out its upper bound, so a super rare prize brings person0 or person1, and a
        // lesser draw person0.
        m_animatorChara = Put($"person{(isSuper ? System.Random.Shared.Next(2) : 0)}", m_rootChara);
        int monsters = isSuper ? Monsters : data.ContainsRareId(Gacha2RareId.Rare) ? 2 : 1;
        // With a super rare prize the number is 0 to 2, with a rare one 0 or 1, otherwise 0:
        // monster2 appears only when something super rare was drawn.
        m_animatorMonster = Put($"monster{System.Random.Shared.Next(monsters)}", m_rootMonster);
        // Leaves before the light is changed and while IsAnimEnd is still true, so that hits and
        // skipping do nothing in a scene that never began.
        if (m_animatorChara is null || m_animatorMonster is null)
        {
            return false;
        }

        // Stops after the last prize or at the first place the scene lacks. The kind is the one
        // from before an upgrade, so the scene does not give away that a chest will turn into a
        // better one.
        for (int i = 0; i < data.count && Node.Child($"chest_{i}") is { } place; i++)
        {
            Put($"chest{(int)data.dataList[i].rareIdBefore}", place);
        }

        // Ten prizes give play2, five play1, any other number play0; the order of AnimGacha is
        // thus part of the clips' names.
        _play = $"play{(int)(data.count switch { 10 => AnimGacha.GACHA10, 5 => AnimGacha.GACHA5, _ => AnimGacha.GACHA1 })}";
        m_animator.Play(_play);
        m_animatorChara.Play(_play);
        PushLightSettings();
        IsAnimEnd = false;
        return true;
    }

    public void DamageMonster()
    {
        if (!IsAnimEnd && m_animatorMonster is { } monster)
        {
            // Rewound first, so that a second blow during the motion begins it again.
            monster.Rewind("hit");
            monster.Play("hit");
            Sounds.PlaySE(PlaySE_ID.CRIT_PHYSICALDMG_PC2MOB);
        }
    }

    public void SkipAnim()
    {
        if (IsAnimEnd)
        {
            return;
        }

        foreach (ClipState? state in (ClipState?[])[m_animator[_play], m_animatorChara?[_play]])
        {
            // Max never takes a clip back: with a length of 5 s, a clip at 1 s jumps to 4.6 s, and
            // one at 4.8 s stays there.
            state?.Time = Math.Max(state.Time, state.Length - SkipsTo);
        }
    }

    protected override void Frame()
    {
        if (m_animatorMonster is { Playing: false } monster)
        {
            monster.Play("stand");
        }
    }

    protected override void Destroyed() => PopLightSettings();

    private static ClipPlayer? Put(string model, Node place) => BuiltIn.Load<Node>(Folder + model)?.Copy(place).GetBelow<ClipPlayer>();

    private static void SetWorldShown(bool shown)
    {
        Services.Find<ZQ3DMapManager_Adapter>(INSTANCEID.STAGEMAP_MANAGER)?.enableMapLight(shown);
        MainCameraUtil.getSkyCameraObject()?.Get<Camera>()?.Enabled = shown;
        MainCameraUtil.EnableUI3D(shown);
    }

    private void PushLightSettings()
    {
        // A second push would save the scene's own colours as those of the world, and the pop
        // could not bring the real ones back.
        if (m_isPush)
        {
            return;
        }

        m_cameraStore = CameraEffectUtil.CreateCameraEffectStore();
        m_cameraStore.Suspend();
        (m_tmpShadowColor, m_tmpAmbientColor, m_tmpFogColor) = (SceneLook.ShadowColour, SceneLook.Ambient, SceneLook.FogColour);
        (SceneLook.ShadowColour, SceneLook.Ambient, SceneLook.FogColour) = (Tones.ChestHall.Shadow, Tones.ChestHall.Ambient, Tones.ChestHall.Fog);
        SetWorldShown(false);
        m_isPush = true;
    }

    private void PopLightSettings()
    {
        // Destroyed comes here even when SetParam failed; nothing was saved then, and writing back
        // would put null into the colours.
        if (!m_isPush)
        {
            return;
        }

        (SceneLook.ShadowColour, SceneLook.Ambient, SceneLook.FogColour) = (m_tmpShadowColor, m_tmpAmbientColor, m_tmpFogColor);
        SetWorldShown(true);
        m_cameraStore?.Resume();
        m_cameraStore = null;
        m_isPush = false;
    }
}
