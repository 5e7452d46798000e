using System.Globalization;

namespace zq3d;

/// <summary>The engine's half of a model: it owns the engine object, takes commands, and shows it while the game draws it. Main thread.</summary>
/// <remarks>Operations that need the engine object do nothing without it.</remarks>
public sealed partial class LinkModel : IEngineLinker
{
    public const string REF_NAME = "LinkModel";

    /// <summary>In the names of nodes that only carry a collider.</summary>
    private const string ColliderMark = "null_c";

    /// <summary>The colour of materials while the scene has no map.</summary>
    private static Colour m_defaultAmbientColor = Colour.White;

    /// <summary>The body that wears this model; null for a body or a model on its own.</summary>
    public readonly Model? bodyModel;

    public string modelId = "", modelName = "", characterName = "";
    public int characterID, groupID;
    public bool showShadow;

    /// <summary>Somebody else places the engine object.</summary>
    public bool noUpdatePose;

    public bool enableStompSmoke = true, enableShaderGlow = true;

    /// <summary>It has been drawn.</summary>
    public bool firstCalled;

    public readonly List<ModelBehaviour> behaviours = [];

    /// <summary>Those that came with the package; parts that it carries have their own.</summary>
    public readonly List<Renderer> renderers = [];

    /// <summary>Nodes of this model that were moved onto bones of the body.</summary>
    public readonly List<Node> childMeshList = [];

    public DrawObjectInfo? m_doi;
    public StompSmoke? m_stompSmoke;
    public ShaderGlowORV? m_shaderGlow;
    public CharacterAnimationEye? m_cacheAnimEye;

    private float m_startAlpha;

    // What must be worked out again, because parts came or went.
    private bool m_dirtyAnimations = true, m_dirtyMeterials = true, m_dirtyStone = true, m_dirtyPauseAnimation = true;

    public LinkModel(Model? body)
    {
        bodyModel = body;
        addCallWatcher(DrawWatcher);
    }

    public static Colour defaultAmbientColor => m_defaultAmbientColor;

    public CallWathcer DrawWatcher { get; } = new(CN.MdlBase_draw);

    /// <summary>Null also when it was destroyed with the scene or with the body that carried it.</summary>
    public Node? engineObject
    {
        get => field is { IsDestroyed: false } ? field : null;
        private set;
    }

    /// <summary>False once it hangs on a bone.</summary>
    public bool isRoot { get; private set; } = true;

    public Model? model => key as Model;

    private LinkModel? BodyLink => bodyModel?.findLinkModel();

    private ModelBehaviour? FirstBehaviour => behaviours.Count > 0 ? behaviours[0] : null;

    public ModelBehaviour.ModelScaleType isHumanModel() => (int.TryParse(modelId, CultureInfo.InvariantCulture, out int id) ? id : 0) switch
    {
        ORVPlayerCharacter.MODEL_MAN => ModelBehaviour.ModelScaleType.MALE,
        ORVPlayerCharacter.MODEL_WOMAN => ModelBehaviour.ModelScaleType.FEMALE,
        _ => ModelBehaviour.ModelScaleType.NORMAL,
    };

    /// <summary>The next drawing counts as the first again.</summary>
    public void setID(int character_id, int group_id)
    {
        characterID = character_id;
        groupID = group_id;
        DrawWatcher.state = CallWathcer.State.None;
        if (engineObject is null)
        {
            return;
        }
        foreach (ModelBehaviour behaviour in behaviours)
        {
            GiveIds(behaviour.GetParam<CharacterParam>() ?? behaviour.AddParam<CharacterParam>());
        }
        showShadow = true;
    }

    public void setAlphaTween(float st)
    {
        m_startAlpha = st;
    }

    /// <summary>Names stand on boards of their own, so the model keeps none.</summary>
    public void setCharacterName(string? name)
    {
    }

    public void SetDirty() => m_dirtyAnimations = m_dirtyMeterials = m_dirtyStone = m_dirtyPauseAnimation = true;

    public void Refresh()
    {
        updateMaterilas();
        if (m_dirtyAnimations)
        {
            updateAnimations();
        }
    }

    /// <summary>The materials are up to date again.</summary>
    public void updateMaterilas() => m_dirtyMeterials = false;

    public override void onFirstCall(CallWathcer watcher)
    {
        if (watcher.name != CN.MdlBase_draw)
        {
            return;
        }
        setVisible(true);
        initMaterial(BodyLink?.FirstBehaviour?.getCharaCurrentAlpha() ?? m_startAlpha);
        if (!m_shadowOnly)
        {
            foreach (Particles particles in Below<Particles>.Of(engineObject))
            {
                particles.Play();
            }
        }
        firstCalled = true;
    }

    public override void onCallResume(CallWathcer watcher)
    {
        if (watcher.name == CN.MdlBase_draw)
        {
            setVisible(true);
        }
    }

    public override void onCallSuspend(CallWathcer watcher)
    {
        if (watcher.name == CN.MdlBase_draw)
        {
            setVisible(false);
        }
    }

    public override void onRemove()
    {
        if (engineObject is { } node)
        {
            animationNumberMapper?.ClearMap();
            Scene.Destroy(node);
            BodyLink?.SetDirty();
        }
        Scene.Destroy(targetCircle);
        DestroyMovedNodes();
        engineObject = targetCircle = null;
        gmObjAnimation = null;
        m_animations.Clear();
        m_stompSmoke = null;
    }

    private static bool NameHas(EngineObject thing, string part) => thing.Name.ContainsNoCase(part);

    private void GiveIds(CharacterParam? param)
    {
        param?.characterID = characterID;
        param?.groupID = groupID;
    }

    /// <summary>Nodes or materials have come: what was worked out of them is old.</summary>
    private void PartsChanged()
    {
        SetDirty();
        Refresh();
    }
}
