/*
 * Builds and keeps the shader variants for surfaces, their shadows and outlines. Of reduces a look
 * and the traits of a mesh to what changes the program's text, packs that into a key and compiles
 * through Defines only when the key is new. A caller must call Use before SetFirst, SetSolid or
 * Set, because glUniform writes to the program in use. Each instance remembers what it last sent
 * and skips equal values. All variants are dropped when Gpu.Generation changes.
 */
using System.Text;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>One variant of the program for surfaces, with the places of its uniforms.</summary>
internal sealed class SurfaceProgram
{
    /// <summary>
    /// The constructor ties each sampler to its unit once, so textures must be bound to these same
    /// numbers, as ShadowMap.Bind does.
    /// </summary>
    public const int MainUnit = 0, InstanceUnit = 1, BoneUnit = 2, ShadowUnit = 3, ToneUnit = 4, MetalUnit = 5;

    private static readonly Dictionary<long, SurfaceProgram?> s_variants = [];
    private static int s_generation;

    private readonly GpuProgram _program;
    private readonly int _first, _fog, _fogRange, _cutoff, _solid, _soft, _fadeEnd, _clipRange, _clipArgs, _outline, _outlineScale, _time;
    /// <summary>
    /// -1 and the null below stand for nothing sent yet, so the first real value differs and goes
    /// out.
    /// </summary>
    private int _firstSent = -1;
    private bool? _solidSent;
    /// <summary>
    /// Starts as zeros, which is also what uniforms hold after linking, so skipping a first set of
    /// zeros does no harm.
    /// </summary>
    private (Vector4, Vector4, SurfaceValues) _sent;

    private SurfaceProgram(string name, string defines)
    {
        GL gl = Gpu.Gl!;
        _program = ProgramSource.Make(name, defines);
        _program.Use();
        // Every variant reads the scene block from the same binding, so one upload serves them
        // all.
        gl.UniformBlockBinding(_program.Handle, gl.GetUniformBlockIndex(_program.Handle, "Scene"), SceneBlockBuffer.Binding);
        foreach ((string sampler, int unit) in new[]
        {
            ("uMain", MainUnit), ("uInstances", InstanceUnit), ("uBones", BoneUnit), ("uShadowMap", ShadowUnit), ("uTone", ToneUnit), ("uMetal", MetalUnit)
        })
        {
            gl.Uniform1(_program.Place(sampler), unit);
        }
        (_first, _fog, _fogRange, _cutoff, _soft) = (_program.Place("uFirst"), _program.Place("uFog"), _program.Place("uFogRange"),
            _program.Place("uCutoff"), _program.Place("uSoft"));
        (_fadeEnd, _clipRange, _clipArgs) = (_program.Place("uFadeEnd"), _program.Place("uClipRange"), _program.Place("uClipArgs"));
        (_time, _solid) = (_program.Place("uTime"), _program.Place("uSolid"));
        (_outline, _outlineScale) = (_program.Place("uOutline"), _program.Place("uOutlineScale"));
    }

    /// <summary>Null when the driver does not take it; the log then says why, once.</summary>
    /// <param name="joints">The most that a vertex follows; 0 for a rigid mesh.</param>
    public static SurfaceProgram? Of(Look look, int joints, bool facets, bool textured, bool shadowed, bool tone,
        SurfaceKind kind = SurfaceKind.Colour)
    {
        if (s_generation != Gpu.Generation)
        {
            s_variants.Clear();
            s_generation = Gpu.Generation;
        }
        bool lit = (look & Look.Lit) != 0;
        // Shadows and outlines need only the shape: holes cut by the texture and movement by wind.
        // Dropping the rest lets many looks share one variant.
        if (kind != SurfaceKind.Colour)
        {
            (look, textured, shadowed, tone, facets) = (look & (Look.Cutout | Look.Wind), textured && (look & Look.Cutout) != 0,
                false, false, false);
        }
        if ((look & Look.Clip) == 0)
        {
            look &= ~(Look.Blend | Look.Fading); // state of OpenGL and one value: each program takes a megabyte of a driver
        }
        // Bits 1 to 4 hold tone, shadow, texture and facets, bits 5 to 7 the joints, and the flags
        // start at bit 8. More than 7 joints would run into the flags. Shadow and tone count only
        // when lit, so unlit surfaces do not multiply variants by them.
        long key = (long)(look & Switches) << 8 | (long)joints << 5 | Bit(facets, 16) | Bit(textured, 8) | Bit(shadowed && lit, 4)
            | Bit(tone && lit, 2);
        bool soft = shadowed && SceneRenderer.IsFine;
        // Makes room for kind and softness. Four joints and a texture give 128 + 8 = 136; as hard
        // Colour that becomes 136 * 6 = 816, as Shadow (136 * 3 + 1) * 2 = 818.
        key = (key * 3 + (int)kind) * 2 + (soft ? 1 : 0);
        if (!s_variants.TryGetValue(key, out SurfaceProgram? program))
        {
            try
            {
                program = new(kind switch
                {
                    SurfaceKind.Shadow => "shadow",
                    SurfaceKind.Outline => "outline",
                    _ => "surface"
                }, Defines(look, joints, facets, textured, shadowed && lit, tone && lit, soft));
            }
            catch (InvalidOperationException e)
            {
                Log.Error(e.Message);
            }
            // A failed build is stored as null, so it is not tried again at each draw.
            s_variants[key] = program;
        }
        return program;

        static long Bit(bool on, int value) => on ? value : 0;
    }

    public void Use(GL gl)
    {
        _program.Use();
        // A negative place means that this variant has no use for the time.
        if (_time >= 0)
        {
            // Wrapped each hour to keep the float fine: near 3600 its steps are about 0.0002
            // seconds, near a million 0.06. Movement in the shader jumps when it wraps.
            gl.Uniform1(_time, (float)(FrameTime.Now % 3600));
        }
    }

    public void SetFirst(GL gl, int first)
    {
        // Uniforms stay with their program while others are in use, so the remembered value still
        // holds on return.
        if (_firstSent != first)
        {
            _firstSent = first;
            gl.Uniform1(_first, first);
        }
    }

    public void SetSolid(GL gl, bool isSolid)
    {
        if (_solidSent != isSolid)
        {
            _solidSent = isSolid;
            gl.Uniform1(_solid, isSolid ? 1f : 0);
        }
    }

    public void Set(GL gl, Vector4 fog, Vector4 fogRange, in SurfaceValues values)
    {
        // Compared as a whole: one changed part sends all nine values again.
        if (_sent == (fog, fogRange, values))
        {
            return;
        }
        _sent = (fog, fogRange, values);
        gl.Uniform4(_fog, fog);
        gl.Uniform4(_fogRange, fogRange);
        gl.Uniform1(_cutoff, values.Cutoff);
        gl.Uniform1(_soft, values.Soft);
        gl.Uniform1(_fadeEnd, values.FadeEnd);
        gl.Uniform4(_clipRange, values.ClipRange);
        gl.Uniform4(_clipArgs, values.ClipArgs);
        gl.Uniform4(_outline, values.Outline);
        gl.Uniform4(_outlineScale, values.OutlineScale);
    }

    /// <summary>The flags that change the text of the program; the rest is state of OpenGL.</summary>
    private const Look Switches = Look.Lit | Look.Cutout | Look.Add | Look.Multiply | Look.TwoSided | Look.Rim | Look.Matcap | Look.Metal
        | Look.Clip | Look.NearFade
        | Look.SunAlpha | Look.Cloud | Look.Water | Look.Wind | Look.SkinTone | Look.Opens | Look.Fades | Look.Fading | Look.Blend;

    /// <summary>
    /// Whatever changes this text must also be in the key of Of, and each flag read here in
    /// Switches; otherwise two looks would share the program of whichever came first. Look.Lit with
    /// a texture and 2 joints gives FACE smooth, BONES 2, TEXTURED and LIT.
    /// </summary>
    private static string Defines(Look look, int joints, bool facets, bool textured, bool shadowed, bool tone, bool softShadow)
    {
        var text = new StringBuilder(facets ? "#define FACE flat\n" : "#define FACE smooth\n");
        Add(joints > 0, $"BONES {joints}");
        Add(textured, "TEXTURED");
        Add(shadowed, "SHADOWED");
        Add(softShadow, "SOFTSHADOW");
        Add(tone, "TONE");
        Add((look & Look.Fades) != 0, "CHARACTER");
        Add((look & (Look.SeeThrough | Look.Fading)) != 0, "SEETHROUGH");
        foreach (Look flag in new[] { Look.Lit, Look.Cutout, Look.Add, Look.Multiply, Look.TwoSided, Look.Rim, Look.Matcap, Look.Metal, Look.Clip, Look.NearFade, Look.SunAlpha, Look.Cloud, Look.Water, Look.Wind, Look.SkinTone, Look.Opens })
        {
            // The member's name in capitals is the define, NearFade becoming NEARFADE, so renaming
            // a member of Look changes what the shader source must test for.
            Add((look & flag) != 0, flag.ToString().ToUpperInvariant());
        }
        return text.ToString();

        void Add(bool on, string define)
        {
            if (on)
            {
                text.Append("#define ").AppendLine(define);
            }
        }
    }
}
