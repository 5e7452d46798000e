using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The cursor of a pad in the world: a ring on the surface and a short ray above it, in the colour of the focus.</summary>
internal static class BeamCursorLook
{
    public const string Path = "Field/BeamCursor";

    private const int Corners = 24;
    private const float Radius = 9, Width = 2, Height = 16, Above = 0.5f; // 25 units are a metre

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    private static void Build(Node root)
    {
        LineStrip ring = Line(root, "Ring"), ray = Line(root, "Ray");
        for (int i = 0; i <= Corners; i++)
        {
            (float y, float x) = MathF.SinCos(i * MathF.Tau / Corners);
            ring.Points.Add(new(x * Radius, y * Radius, Above));
        }
        ray.Points.AddRange([new(0, 0, Above), new(0, 0, Height)]);
        ray.EndColour = Tones.Focus.WithAlpha(0);
        root.Add(new BeamCursor3D { m_cursor3D = ring.Node, m_cursor2D = ray.Node });
    }

    private static LineStrip Line(Node root, string name)
    {
        LineStrip line = root.Add(name)
            .Add(new LineStrip { WorldSpace = false, StartWidth = Width, EndWidth = Width, StartColour = Tones.Focus, EndColour = Tones.Focus });
        line.Shared = Shader.Find("ORV/Particles/Alpha Blended") is { } shader ? [new Material(shader, name)] : [];
        return line;
    }
}
