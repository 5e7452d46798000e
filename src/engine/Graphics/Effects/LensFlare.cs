/*
 * Draws a row of light spots across the picture for as long as the node can be seen. Turning a
 * flare on puts it in the shared AllOn list, and turning it off takes it out. Gather serves one
 * camera: it tests whether the light is in view, moves the fade by one step, and writes a quad for
 * each spot into the context's stream. The flares share one surface, made when it is first needed.
 */
namespace Engine;

/// <summary>Spots of light between this node and the middle of the screen, for cameras with a <see cref="FlareLayer"/>.</summary>
public sealed class LensFlare : Component
{
    private const float FadeTime = 0.15f;

    /// <summary>The place on the line from the light (0) through the middle (1), the size as a share of the picture's height, and the strength.</summary>
    private static readonly (float Place, float Size, float Strength)[] s_spots =
        [(0, 0.5f, 0.55f), (0, 0.16f, 0.6f), (0.55f, 0.05f, 0.25f), (0.8f, 0.09f, 0.16f), (1.3f, 0.04f, 0.3f), (1.65f, 0.14f, 0.14f), (2, 0.07f, 0.2f)];

    private static Surface? s_surface;

    private float _shown;

    public Colour Colour { get; set; } = Colour.White;
    public float Brightness { get; set; } = 1;

    internal static List<LensFlare> AllOn { get; } = [];

    internal void Gather(in GatherContext context, Camera camera)
    {
        Vector3 way = Node.Position - context.Eye;
        float distance = way.Length(), ahead = Vector3.Dot(way, context.Forward);
        Vector3 seen = camera.WorldToViewport(Node.Position);
        // The cheap tests come first and spare the ray for lights behind the camera or well
        // outside the picture. The ray ends at 98% of the way, so a thing right at the light does
        // not hide it.
        bool visible = ahead > camera.Near && seen.X is > -0.1f and < 1.1f && seen.Y is > -0.1f and < 1.1f
            && !Casts.Ray(context.Eye, way / distance, out _, distance * 0.98f, camera.Mask, triggers: false);
        _shown = Math.Clamp(_shown + (visible ? 1 : -1) * FrameTime.RealDelta / FadeTime, 0, 1);
        // The fade can still be above 0 when the light has passed behind the eye. So ahead is
        // tested again, because way is divided by it below.
        if (_shown <= 0 || ahead <= camera.Near || context.Stream is not { } stream)
        {
            return;
        }
        // All on a plane just before the camera: nothing can hide them there.
        float plane = camera.Near * 1.5f, high = MathF.Tan(camera.Fov * MathF.PI / 360) * plane * 2;
        // Scaling way by plane / ahead keeps the light at the same spot of the picture. Fov is in
        // degrees, halved in high: 60 with the plane at 0.15 gives 0.577 * 0.15 * 2 = 0.173 for
        // the picture's height there.
        Vector3 middle = context.Eye + context.Forward * plane, light = context.Eye + way * (plane / ahead);
        int first = stream.Quads;
        Span<QuadStream.Corner> corners = stream.Add(s_spots.Length);
        for (int i = 0; i < corners.Length / 4; i++)
        {
            (float place, float size, float strength) = s_spots[i];
            Vector3 at = light + (middle - light) * place, right = context.Right * (high * size / 2), up = context.Up * (high * size / 2);
            uint colour = Colour.WithAlpha(Math.Clamp(strength * Brightness * _shown, 0, 1)).ToRgba32();
            corners[i * 4] = new() { Place = at - right - up, Colour = colour, Uv = new(0, 0) };
            corners[i * 4 + 1] = new() { Place = at - right + up, Colour = colour, Uv = new(0, 1) };
            corners[i * 4 + 2] = new() { Place = at + right + up, Colour = colour, Uv = new(1, 1) };
            corners[i * 4 + 3] = new() { Place = at + right - up, Colour = colour, Uv = new(1, 0) };
        }
        if (corners.Length > 0)
        {
            context.Pass.Add(new() { Surface = SpotSurface, Stream = stream, Part = first, Count = corners.Length / 4, Bones = -1, Place = Matrix4x4.Identity, SoftSpots = true }, 0);
        }
    }

    private static Surface SpotSurface
    {
        get
        {
            if (s_surface is null)
            {
                s_surface = new();
                s_surface.Refresh(new Material(Shader.Find("Effect")!, "flare") { Queue = 4000 }, null);
            }
            return s_surface;
        }
    }

    protected override void TurnedOn() => AllOn.Add(this);

    protected override void TurnedOff()
    {
        AllOn.Remove(this);
        // The next time it is turned on, it fades in from nothing.
        _shown = 0;
    }
}
