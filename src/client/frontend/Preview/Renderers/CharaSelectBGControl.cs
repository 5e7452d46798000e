using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The shore behind a previewed character. Its camera follows the preview's, so the character stands on the stone at any zoom and tilt.</summary>
public sealed class CharaSelectBGControl : Behaviour
{
    public const string Path = "CharaSel/CharaSelectBG";

    /// <summary>Shadows fall only near the stone, in units of the world.</summary>
    private const float ShadowRange = 60;

    private const string Aura = "effect/Particle/SelectAura";

    private static readonly string[] s_effects = ["effect/Particle/SelectMotes", "effect/Particle/SelectEmbers"];

    /// <summary>From the top of the stone: behind the character, where the effect of either mode plays.</summary>
    private static readonly Vector3 s_effectPosition = new(0, 12, -45);

    /// <summary>By the mode: the usual world, the challenge map.</summary>
    private readonly Node?[] m_effects = new Node?[s_effects.Length];

    private Node? m_auraObject;
    private bool _isChallengeMap;
    private CharaViewCameraRender? _preview;
    private Node? _land;
    private Camera? _camera;
    private LightSource? _sun;

    /// <summary>From the shore's origin to the top of the stone.</summary>
    private Vector3 _stone;

    public required LoadingBackground Background { get; init; }

    /// <summary>0 to 1: a character that fades takes its shadow along.</summary>
    public float ShadowShare
    {
        set => _sun?.ShadowStrength = value * LightMood.Day.ShadowStrength;
    }

    public void Follow(CharaViewCameraRender preview) => _preview = preview;

    public void SetMode(bool challengeMap) => SceneLook.Mood = challengeMap ? LightMood.Dusk : LightMood.Day;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        root.Add(new CharaSelectBGControl { Background = root.Add(new LoadingBackground { Landscape = "select" }) });
    });

    /// <summary>Plays the effect of this mode, and rests the other.</summary>
    public void ShowEffect(bool challengeMap)
    {
        _isChallengeMap = challengeMap;
        for (int i = 0; i < m_effects.Length; i++)
        {
            if (m_effects[i] is { } effect && effect.Live())
            {
                effect.Active = i == (challengeMap ? 1 : 0);
            }
        }
    }

    protected override void LateFrame()
    {
        if (_land != Background.Land)
        {
            Adopt(Background.Land);
        }
        if (_land is null || _camera is null || _preview?.m_camera is not { } eye)
        {
            return;
        }
        _land.Position = _preview.Feet - _stone;
        m_auraObject?.Active = _preview.getViewModel() is not null;
        _camera.Node.Position = eye.Node.Position;
        _camera.Node.Rotation = eye.Node.Rotation;

        // Of a texture only the middle is on the screen.
        float shown = _preview is CharaViewRender ? _preview.m_cameraScale : 1;
        _camera.Fov = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(eye.Fov / 2)) * shown));
    }

    protected override void TurnedOff() => (SceneLook.ShadowFocus, SceneLook.ShadowRange) = (null, SceneLook.UsualShadowRange);

    private static Node? AddEffect(string path, Node land, Vector3 place)
    {
        Node? effect = BuiltIn.Load<Node>(path)?.Copy();
        effect?.SetParent(land, keepWorld: true);
        effect?.Position = place;
        return effect;
    }

    private void Adopt(Node? land)
    {
        _land = land;
        if (land?.FindBelow("stage") is not { } stage)
        {
            return;
        }

        // Previews look along the z axis the other way.
        land.LocalEuler = new(0, 180, 0);
        _stone = stage.Position - land.Position;
        m_auraObject = AddEffect(Aura, land, stage.Position);
        for (int i = 0; i < m_effects.Length; i++)
        {
            m_effects[i] = AddEffect(s_effects[i], land, stage.Position + s_effectPosition);
        }
        ShowEffect(_isChallengeMap);
        CharaViewRenderPanel.SetModelLayerRecursive(land, CharaViewCameraRender.BackgroundLayer);
        _camera = land.GetBelow<Camera>();
        _camera?.Mask = 1u << CharaViewCameraRender.BackgroundLayer;
        _sun = new Node("The CharaViewRenderBG Light", land) { Euler = CharaViewCameraRender.LightEuler }
            .Add(new LightSource { ShadowStrength = LightMood.Day.ShadowStrength });
        (SceneLook.ShadowFocus, SceneLook.ShadowRange) = (stage, ShadowRange);
    }
}
