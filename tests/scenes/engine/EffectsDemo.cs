/*
 * Shows particles, a line, projected circles and a glow around two figures on a meadow. Build
 * places everything, lets it run through an empty step, and then changes one thing at a time: the
 * glow goes on, the fire goes out. The fire is found again by its node name, while the glow
 * reaches its figure through _figure, so Build must set that field before the step runs.
 */
namespace Scenes.Drawing;

/// <summary>Particles, lines, pictures on the ground and the glow around a figure.</summary>
public sealed class EffectsDemo : Demo
{
    private Figure? _figure;

    public override void Build()
    {
        var meadow = new Meadow(20);
        meadow.Camera.Node.Position = new(0, 230, -260);
        meadow.Camera.Node.Euler = new(24, 0, 0);
        _figure = new("hero", At(0, 120), 20);
        _figure.Walk(0.1f);
        _ = new Figure("mate", At(-130, 160), 150);
        meadow.Focus.Position = At(0, 120);
        Circle("target", At(0, 120), 70, "FF9383");
        Circle("range", At(180, 200), 90, "FFD27A");
        Fire(At(160, 60));
        Sparks();
        Line();
        Step("they burn, fly and shine", static () => { }, 2);
        // With a Rate of 50 and a Lifetime of 1.1 the fire settles at about 55 particles, so 20
        // leaves room for the spread in their lives.
        Check("all live", static () => Scene.Find("fire")!.Get<Particles>()!.Count > 20);
        Step("the figure glows", Glow, 0.2);
        // The 3 given to this step is well above the Lifetime of 1.1 even with its Variation of
        // 0.3, so the last particles can die out before the check.
        Step("the fire goes out", static () => Scene.Find("fire")!.Get<Particles>()!.Stop(), 3);
        Check("no spark is left", static () => !Scene.Find("fire")!.Get<Particles>()!.Alive());
    }

    private static Vector3 At(float x, float z) => new(x, Meadow.HeightAt(x, z), z);

    /// <summary>
    /// Paints a ring into a texture of its own and throws it on the ground from above, so it
    /// follows the slopes. The pixels are white and only their alpha differs; the colour comes from
    /// the material.
    /// </summary>
    private static void Circle(string name, Vector3 place, float size, string colour)
    {
        const int Side = 256;
        byte[] ring = new byte[Side * Side * 4];
        for (int i = 0; i < Side * Side; i++)
        {
            // Distance from the middle in units of half the side: about 0 at the centre, 1 at the
            // edges and 1.41 in the corners.
            float r = new Vector2(i % Side - Side / 2 + 0.5f, i / Side - Side / 2 + 0.5f).Length() / (Side / 2);
            // The line is solid within about 0.03 of r = 0.88 and fades to nothing at 0.78 and
            // 0.98, so the border of the texture stays clear. At r = 0.9 it gives 14 * 0.08 =
            // 1.12, clamped to 1; at r = 0.5 only the inside is left, 0.35.
            float line = Math.Clamp(14 * (0.10f - MathF.Abs(r - 0.88f)), 0, 1), inside = r < 0.85f ? 0.35f : 0;
            ring.AsSpan(i * 4, 3).Fill(255);
            // The greater of the two counts, not their sum, which keeps the value within a byte:
            // 89 inside, 255 on the line.
            ring[i * 4 + 3] = (byte)(255 * Math.Max(line, inside));
        }
        // Hangs 100 above the place and looks straight down. With Far at 200 it reaches as deep
        // below the place, enough for ground that falls away.
        var node = new Node(name) { Position = place + new Vector3(0, 100, 0), Euler = new(90, 0, 0) };
        GroundProjector projector = node.Add<GroundProjector>();
        projector.Size = size;
        projector.Far = 200;
        projector.Material = new Material(Shader.Find("Projector")!) { Colour = Colour.Hex(colour), MainTexture = new Texture(Side, Side, ring) };
    }

    private static void Fire(Vector3 place)
    {
        var node = new Node("fire") { Position = place, Euler = new(270, 0, 0) };
        Particles fire = node.Add<Particles>();
        fire.Shared = [new Material(Shader.Find("ORV/Particles/Alpha Blended")!)];
        (fire.Rate, fire.Lifetime, fire.StartSpeed, fire.StartSize, fire.Spread, fire.Radius) = (50, 1.1f, 70, 40, 12, 8);
        (fire.StartColour, fire.EndColour, fire.EndSize, fire.Variation, fire.Noise) = (Colour.Hex("FFDE7A"), Colour.Hex("FF704000"), 0.2f, 0.3f, 20);
    }

    private static void Sparks()
    {
        var node = new Node("sparks") { Position = At(-130, 160) + new Vector3(0, 110, 0), Euler = new(270, 0, 0) };
        Particles sparks = node.Add<Particles>();
        sparks.Shared = [new Material(Shader.Find("ORV/Particles/Additive")!)];
        (sparks.Rate, sparks.Lifetime, sparks.StartSpeed, sparks.StartSize, sparks.Spread) = (50, 1.2f, 120, 5, 70);
        (sparks.Gravity, sparks.Stretch, sparks.StartColour, sparks.Variation) = (20, 0.06f, Colour.Hex("BFE9FF"), 0.4f);
    }

    private static void Line()
    {
        LineStrip line = new Node("line").Add<LineStrip>();
        line.Shared = [new Material(Shader.Find("ORV/Particles/Additive")!)];
        (line.StartWidth, line.EndWidth, line.StartColour, line.EndColour) = (10, 3, Colour.Hex("C9A4FF"), Colour.Hex("74BEFF00"));
        // 25 points from one figure to the other. The sine lifts the middle: 90 above the ground
        // line at both ends, 150 at t = 0.5.
        for (int i = 0; i <= 24; i++)
        {
            float t = i / 24f;
            line.Points.Add(Vector3.Lerp(At(-130, 160), At(0, 120), t) + new Vector3(0, 90 + MathF.Sin(t * MathF.PI) * 60, 0));
        }
    }

    private void Glow()
    {
        Material material = _figure!.Renderer.Own[0]!;
        material.Shader = Shader.Find("4x4ark/GlowHiddenORV")!;
        material.Set("_GlowColor", new Colour(0.5f, 1, 1));
        material.Set("_ScaleTrick", Colour.White);
        material.Set("_ModelScale", 1f);
        material.Set("_Outline", 0.12f);
    }
}
