/*
 * Gives the materials below a node shader variants that can clip, and writes into them one
 * rectangle made from the panel and those above it. Frame lists the materials if they are flagged
 * as stale, then updates the rectangle. LateFrame repeats both when Reset was called, so parts
 * that arrived during the frame are clipped in it, and then refits the particles if the scaler's
 * scale has changed. Listing must come before clipping, as the values go only to listed materials.
 * The shader map and the renderer list are static, shared by all instances.
 */
namespace yxMobile;

/// <summary>Above a model in a panel: cuts it at the edges of all clipping panels, and fits its particles to the size at which it is shown.</summary>
public sealed class CharaViewModelClip : Behaviour
{
    private const string Variant = "_ui", Marker = "null_c";
    private const float HardEdge = 10000, Level = 0.001f;

    private static readonly Property s_range = "_ClipRange0", s_args = "_ClipArgs0";

    private static readonly string[] ms_shaderNameMap =
    [
        "CharacterAlpha", "CharacterMatcapToonAlpha", "Effect",
        "ORV/Particles/Alpha Blended", "ORV/Particles/Multiply", "ORV/Particles/Additive", "PORV/PORV_Char_LTN",
    ];

    /// <summary>
    /// Filled on first use. A null value marks a name without a variant, so it is not searched for
    /// again.
    /// </summary>
    private static readonly Dictionary<string, Shader?> ms_shaderMap = [];
    /// <summary>
    /// Scratch space that must be empty between uses; UpdateParticleSystemParameter empties it when
    /// it gets past its early return.
    /// </summary>
    private static readonly List<Renderer> s_renderers = new(100);

    public Panel? m_panel;

    /// <summary>When its scale changes, the particles are fitted again.</summary>
    public Node? m_modelScaler;

    public Camera? m_camera;

    private readonly List<Material> m_materials = [];
    private readonly Dictionary<Particles, ParticleParam> m_particleScaleMap = [];
    /// <summary>
    /// The first flag starts true, so the first Frame lists the materials. The second waits for
    /// LateFrame, which turns it into the first.
    /// </summary>
    private bool m_listupMaterials = true, m_lateListupMaterials;
    private float m_lastViewScale;

    /// <summary>Call when parts of the model have arrived.</summary>
    public void Reset() => m_lateListupMaterials = true;

    public void ListupMaterials()
    {
        if (!m_listupMaterials)
        {
            return;
        }
        m_materials.Clear();
        Node.CollectBelow(s_renderers, inactiveToo: true);
        foreach (Renderer renderer in s_renderers)
        {
            // Renderers with the marker in their name, in upper or lower case, keep their shader
            // and are not clipped.
            if (renderer.Node.Name.ContainsNoCase(Marker))
            {
                continue;
            }
            foreach (Material? material in renderer.Own)
            {
                if (material.Live())
                {
                    ReplaceShader(material);
                    m_materials.Add(material);
                }
            }
        }
        // Forced, because new particle systems may have come while the scale stayed the same. It
        // reuses s_renderers, so it must follow the loop above.
        UpdateParticleSystemParameter(force: true);
        m_listupMaterials = false;
    }

    public void UpdateClip()
    {
        if (m_panel is null || m_camera is null || m_materials.Count == 0)
        {
            return;
        }
        // A dead material means the list is stale, so it is rebuilt before anything is written to
        // it.
        if (m_materials.Exists(static material => !material.Live()))
        {
            m_listupMaterials = true;
            ListupMaterials();
        }

        // Pixels: the overlap of the panels so far.
        Vector2 low = new(float.MinValue), high = new(float.MaxValue), screen = new(Screen.Width, Screen.Height);
        Vector2 half = new(Screen.Width / 2, Screen.Height / 2);
        // From the inner panel outwards. Each clipping panel overwrites the values of the one
        // before, so the outermost sets softness and angle, while the rectangle is the overlap of
        // all. If none clips, the materials keep their last values.
        for (Panel? panel = m_panel; panel is not null; panel = panel.Node.Parent?.GetAbove<Panel>())
        {
            if (!panel.Clips)
            {
                continue;
            }
            Vector2 least = new(float.MaxValue), most = new(float.MinValue);
            foreach (Vector3 corner in panel.Corners)
            {
                Vector2 point = m_camera.WorldToScreen(corner).AsVector2();
                (least, most) = (Vector2.Min(least, point), Vector2.Max(most, point));
            }
            low = Vector2.Max(low, least);
            // Never below low, so panels that don't meet give size 0, not a negative one: 100 to
            // 500 and then 600 to 900 ends as 600 to 600.
            high = Vector2.Max(low, Vector2.Min(high, most));
            // On a screen 1000 wide, 250 to 750 gives centre 0 and size 0.5, which is half the
            // width on a scale from -1 to 1.
            Vector2 centre = ((low + high) / 2 - half) / half, size = (high - low) / screen;
            SetClipping(0, new(centre.X, centre.Y, size.X, size.Y), panel.Softness, AngleOf(panel));
        }
    }

    /// <param name="index">Shaders read level 0 only.</param>
    /// <param name="cr">Centre and half size; the screen runs from -1 to 1.</param>
    /// <param name="soft">Pixels.</param>
    /// <param name="angle">Degrees.</param>
    public void SetClipping(int index, Vector4 cr, Vector2 soft, float angle)
    {
        if (index != 0)
        {
            return;
        }
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(-angle));
        // The rectangle's full size in pixels divided by the softness: 0.5 of 1000 pixels with
        // softness 10 gives 50. Softness 0 would divide by zero, so HardEdge stands in.
        Vector4 args = new(soft.X > 0 ? cr.Z * Screen.Width / soft.X : HardEdge, soft.Y > 0 ? cr.W * Screen.Height / soft.Y : HardEdge, sin, cos);
        foreach (Material material in m_materials)
        {
            material.Set(s_range, new Vector4(-cr.X, -cr.Y, cr.Z, cr.W));
            material.Set(s_args, args);
        }
    }

    public void UpdateParticleSystemParameter(bool force)
    {
        float viewScale = m_modelScaler?.WorldScale.X ?? 1;
        if (!force && viewScale == m_lastViewScale)
        {
            return;
        }
        m_lastViewScale = viewScale;
        s_renderers.Clear();
        Node.CollectBelow(s_renderers, inactiveToo: true);
        foreach (Renderer renderer in s_renderers)
        {
            if (renderer is Particles particles)
            {
                Fit(particles);
            }
        }
        s_renderers.Clear();
        // A .NET dictionary allows Remove while it is being enumerated; adding here would throw.
        foreach (Particles known in m_particleScaleMap.Keys)
        {
            if (!known.Live())
            {
                m_particleScaleMap.Remove(known);
            }
        }
    }

    /// <summary>
    /// Only fills what the creator left null. Without a panel or a camera UpdateClip does nothing;
    /// without a scaler the view scale counts as 1.
    /// </summary>
    protected override void Started()
    {
        m_panel ??= Node.GetAbove<Panel>();
        m_camera ??= UiRoot.Current?.Node.GetBelow<Camera>();
        m_modelScaler ??= Node.FindBelow("ModelScaler");
    }

    protected override void Frame()
    {
        ListupMaterials();
        UpdateClip();
    }

    protected override void LateFrame()
    {
        if (m_lateListupMaterials)
        {
            (m_lateListupMaterials, m_listupMaterials) = (false, true);
            ListupMaterials();
            UpdateClip();
        }
        UpdateParticleSystemParameter(force: false);
    }

    private static void CreateShaderMap()
    {
        foreach (string name in ms_shaderNameMap)
        {
            ms_shaderMap[name] = Shader.Find(name + Variant);
        }
    }

    private static Shader? GetReplaceShader(string key)
    {
        if (ms_shaderMap.Count == 0)
        {
            CreateShaderMap();
        }
        // "Effect_NoCutoff" is looked up as "Effect" and yields "Effect_ui". A name outside the
        // map gives null, and the material keeps its shader.
        return ms_shaderMap.GetValueOrDefault(key.Replace("_NoCutoff", "", StringComparison.Ordinal));
    }

    private static void ReplaceShader(Material material)
    {
        if (GetReplaceShader(material.Shader.Name) is { } clipping)
        {
            material.Shader = clipping;
        }
    }

    private float AngleOf(Panel panel)
    {
        Vector3 turn = panel.Node.Euler - m_panel!.Node.Euler;
        // Wrapped first, so that 359.9995 degrees counts as -0.0005 and passes. A larger tilt is
        // only logged; the turn about Z is still used.
        if (Math.Abs(CharaViewRenderBase.AdjustAngle180(turn.X)) > Level || Math.Abs(CharaViewRenderBase.AdjustAngle180(turn.Y)) > Level)
        {
            Log.Warning("Panel can only be clipped properly if X and Y rotation is left at 0");
        }
        return CharaViewRenderBase.AdjustAngle180(turn.Z);
    }

    private void Fit(Particles particles)
    {
        // The first values are kept and every fit starts from them, so scales don't pile up:
        // gravity 2 becomes 1 at scale 0.5, then 4 at scale 2.
        if (!m_particleScaleMap.TryGetValue(particles, out ParticleParam first))
        {
            m_particleScaleMap[particles] = first = new(particles.Gravity, particles.RateOverDistance, particles.Noise, particles.SpeedLimit);
        }
        float scale = particles.Node.WorldScale.X;
        particles.Gravity = first.gravity * scale;
        // Systems that don't simulate in world space get only their gravity fitted.
        if (!particles.WorldSpace)
        {
            return;
        }
        if (scale != 0 && particles.Emitting)
        {
            // Divided, since a smaller model covers less distance: at scale 0.5 the rate doubles,
            // and the same motion emits as many particles.
            particles.RateOverDistance = first.rateOverDistance / scale;
        }
        particles.Noise = first.strength * scale;
        particles.SpeedLimit = first.limitVelocity * scale;
    }

    /// <summary>As a system was when it was first seen.</summary>
    private readonly record struct ParticleParam(float gravity, float rateOverDistance, float strength, float limitVelocity);
}
