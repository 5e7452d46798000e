/*
 * Turns and grows a projected circle and keeps its collider the same size. Frame first lets
 * FollowTarget restart the growth if the target changed, then advances alpha and scale and writes
 * them to the projector, material and collider. Colour and texture go to a material copy made on
 * first use.
 */
namespace gameMainParts;

/// <summary>The turning circle below the target. It grows in anew for each new target, and can be clicked.</summary>
public sealed class TargetCircleAnimation : Behaviour
{
    // For each frame
    private const float AlphaStep = 0.1f, ScaleStep = 0.14f;

    private const float LeastScale = 0.1f, LeastSize = 10;
    private const float DegreesPerSecond = 50;

    public float m_baseScale = 1;
    private float m_baseSize = 20;
    public Texture?[] TextureArray = [];

    private float m_alpha, m_scale;
    private DrawObjectManagerObject? m_prevTarget;
    private int m_subTargetGroup, m_subTargetId;
    private Material? m_material;
    private Collider? m_sphereCol;

    public float Scale
    {
        get => m_baseScale;
        set => m_baseScale = value;
    }

    private GroundProjector m_projector => Node.GetOrAdd<GroundProjector>();

    /// <summary>
    /// Without a material on the projector this stays null, and the next access tries again.
    /// </summary>
    private Material? OwnMaterial => m_material ??= m_projector.Material = m_projector.Material is { } shared ? new(shared) : null;

    /// <summary>Grows in again.</summary>
    public void Play() => m_alpha = m_scale = 0;

    public void SetTexture(int index)
    {
        // The cast makes a negative index huge, so one comparison rejects both ends.
        if ((uint)index < TextureArray.Length)
        {
            OwnMaterial?.MainTexture = TextureArray[index];
        }
    }

    protected override void Started() => m_sphereCol = Node.GetBelow<Collider>(inactiveToo: true);

    protected override void Frame()
    {
        m_projector.Enabled = !Game.IsScreenShotMode && Game.m_viewMode != GameDataSet.VIEWMODE_EVENT; // so near, it would lie on a stall's counter
        FollowTarget(Game, Objects);
        // Counted in frames, not seconds: alpha is full after about ten, scale after eight.
        m_alpha = Math.Min(m_alpha + AlphaStep, 1);
        m_scale = Math.Min(m_scale + ScaleStep, 1);
        OwnMaterial?.Colour = Colour.White.WithAlpha(m_alpha);

        // With base scale 1, the first frame gives 0.14 * 20 = 2.8, raised to 10; the fourth gives
        // 11.2, and growth ends at 20.
        float size = Math.Max(m_scale * m_baseSize * Math.Max(m_baseScale, LeastScale), LeastSize);
        m_projector.Size = size;
        m_sphereCol?.Radius = size;
        m_sphereCol?.Node.LocalPosition = new(0, 0, size);
        Node.Rotation = Angles.ToRotation(new(0, DegreesPerSecond * FrameTime.Delta, 0)) * Node.Rotation;
    }

    private void FollowTarget(GameDataSet game, DrawObjectManager world)
    {
        DrawObjectManagerObject? target = world.getSelect() ?? world.getChara(game.m_subTargetGroup, game.m_subTargetId);
        // The ids are compared too, so a new sub-target restarts the growth even while the
        // selection stays.
        if (target != m_prevTarget || game.m_subTargetGroup != m_subTargetGroup || game.m_subTargetId != m_subTargetId)
        {
            Play();
        }
        m_prevTarget = target;
        m_subTargetGroup = game.m_subTargetGroup;
        m_subTargetId = game.m_subTargetId;
    }
}
