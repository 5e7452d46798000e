using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws what the cameras see. Main thread.</summary>
public static partial class SceneRenderer
{
    private static readonly List<Camera> s_cameras = [];
    private static readonly FloatBuffer s_bones = new();
    private static readonly ShadowMap s_shadows = new();
    private static readonly SkyPainter s_sky = new();
    private static readonly ScreenBuffer s_screen = new();
    private static readonly PictureEffects s_effects = new();
    private static bool? s_hasEffects;
    private static long s_round, s_pass, s_demand;
    private static bool s_drawing;
    private static (Texture?, float, float, bool) s_lastDepth;

    /// <summary>Samples for each pixel of the screen: more make smoother edges. 0 leaves the choice: 4, or 1 on a slow machine.</summary>
    public static int Samples
    {
        get => field > 0 ? field : Pace.Care == Care.Fine ? 4 : 1;
        set;
    }

    /// <summary>Whether there is time for what only makes things prettier.</summary>
    internal static bool IsFine => Samples > 1;

    /// <summary>
    /// Whether <see cref="Bloom"/>, <see cref="SunShafts"/> and blur are drawn. Where the processor draws, and on slow machines, they are
    /// off until someone wants them.
    /// </summary>
    public static bool Effects
    {
        get => s_hasEffects ?? (!SoftwareGl.IsUsed && Pace.Care == Care.Fine);
        set => s_hasEffects = value;
    }

    /// <summary>
    /// Draws some renderers now, by daylight or the camera's own <see cref="Camera.Mood"/>, into the camera's running picture: for
    /// models that stand between the layers of a window. Call it from <see cref="ICameraPainter.Paint"/>, for renderers that are
    /// <see cref="Renderer.OnDemand"/>,
    /// and set your own state of OpenGL again afterwards.
    /// </summary>
    /// <param name="clearDepth">They hide only each other; what was drawn before lies behind.</param>
    public static void Draw(Camera camera, List<Renderer> renderers, bool clearDepth = true)
    {
        if (Gpu.Gl is not { } gl || renderers.Count == 0)
        {
            return;
        }
        CameraPass owner = camera.Pass;
        if (owner.OnDemandCount == owner.OnDemand.Count)
        {
            owner.OnDemand.Add(new());
        }
        CameraPass pass = owner.OnDemand[owner.OnDemandCount++];
        pass.Visible.Clear();
        var frustum = new Frustum(camera.View * camera.Projection);
        foreach (Renderer renderer in renderers)
        {
            if (renderer.IsOn && frustum.Sees(renderer.Bounds))
            {
                renderer.MarkSeen(s_pass);
                pass.Visible.Add(renderer);
            }
        }
        if (pass.Visible.Count > 0)
        {
            Aim(gl, camera);
            if (clearDepth)
            {
                Clear(gl, ClearBufferMask.DepthBufferBit, default);
            }
            // Bones of their own: what stands still is then not sent again, however much the world moves.
            pass.Bones.Clear();
            DrawVisible(gl, camera, pass, pass.Bones, --s_demand, withBackground: false);
        }
    }

    internal static void DrawFrame()
    {
        if (Gpu.Gl is not { } gl)
        {
            return;
        }
        DrawStats.EndFrame();
        Pace.Watch();
        Begin(gl);
        s_screen.Begin(gl, Samples, Samples > 1 ? 1 : Pace.WorldShare, always: Effects && DepthOfField.CountOn > 0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, s_screen.Handle);
        gl.Viewport(0, 0, (uint)s_screen.Width, (uint)s_screen.Height);
        gl.Disable(EnableCap.ScissorTest);
        Clear(gl, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit, Colour.Black);
        s_cameras.Clear();
        s_cameras.AddRange(Camera.All);
        foreach (Camera camera in s_cameras)
        {
            if (!camera.IsOn)
            {
                continue;
            }
            try
            {
                DrawCamera(gl, camera);
            }
            catch (Exception e)
            {
                Log.Exception($"{camera} cannot draw", e);
            }
        }
        EvenOut(gl);
        s_screen.End(gl);
        End(gl);
    }

    /// <summary>Before a small picture is enlarged.</summary>
    private static void EvenOut(GL gl)
    {
        if (s_screen.IsSmall)
        {
            s_effects.EvenOut(gl, s_screen.Handle, s_screen.Width, s_screen.Height);
        }
    }

    /// <summary>One camera alone, at any time.</summary>
    internal static void DrawOnce(Camera camera)
    {
        if (Gpu.Gl is not { } gl)
        {
            return;
        }
        bool alone = !s_drawing;
        if (alone)
        {
            Begin(gl);
        }
        DrawCamera(gl, camera);
        if (alone)
        {
            End(gl);
        }
    }

    private static void Begin(GL gl)
    {
        s_drawing = true;
        s_round++;
        s_bones.Clear();
        s_shadows.Update(gl, s_bones, s_round);
    }

    private static void End(GL gl)
    {
        s_drawing = false;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        gl.Disable(EnableCap.ScissorTest);
    }
}
