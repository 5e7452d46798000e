/*
 * Draws 21 colours as flat gems in three rows and compares the first one on screen with expected
 * values, by day and at dusk. Show sets the mood and builds the gems anew, because their normals
 * depend on where the sun stands. IsAbout reads the screen as it is, so each check belongs behind
 * the step for its mood.
 */
namespace Scenes.Drawing;

/// <summary>All base colours of the world as cut stones: light above, shade below, as on the palette's picture.</summary>
public sealed class GemsDemo : Demo
{
    private static readonly string[] s_colours =
    [
        "9AD466", "6FC274", "D6E272", "F1D9A4", "FBE6B8", "B9ABCB", "CDB4B0", "5FC28C", "8ED174", "47AD90", "F8BF59", "FF9F93", "8D6257", "F27A5E",
        "3FA7A8", "FFF1DA", "3FC3CB", "2B92C4", "A5A9E2", "FFFAF2", "FFD978"
    ];

    public override void Build()
    {
        Camera camera = new Node("camera").Add<Camera>();
        camera.Ortho = true;
        camera.OrthoSize = 4;
        camera.Near = -10;
        camera.Far = 10;
        camera.Background = Colour.Hex("4E5CAA");
        SceneLook.Fog = false;
        Step("day", () => Show(LightMood.Day));
        Check("light and shade of grass by day", () => IsAbout(0, above: true, "A4D65D") && IsAbout(0, above: false, "699159"));
        Step("dusk", () => Show(LightMood.Dusk));
        Check("light and shade of grass at dusk", () => IsAbout(0, above: true, "A2A33C") && IsAbout(0, above: false, "405043"));
    }

    /// <summary>
    /// Seven to a row, 2 apart: gem 0 sits at (-6, 2.4), gem 8 at (-4, 0).
    /// </summary>
    private static Vector2 PlaceOf(int i) => new(i % 7 * 2 - 6, 2.4f - i / 7 * 2.4f);

    private static void Show(LightMood mood)
    {
        SceneLook.Mood = mood;
        Scene.DestroyNow(Scene.Find("gems"));
        var facets = new Facets();
        // Points away from the sun and a little up. Setting Y after normalising changes the
        // length, hence the second Normalize below. The sun must not stand straight overhead, as X
        // and Z would then both be 0.
        Vector3 light = Vector3.Normalize(mood.SunFrom), shade = Vector3.Normalize(new(-light.X, 0, -light.Z)) with { Y = 0.22f };
        for (int i = 0; i < s_colours.Length; i++)
        {
            Vector2 p = PlaceOf(i);
            var colour = Colour.Hex(s_colours[i]);
            // The stones are flat; the normals given here alone make the top look lit and the
            // lower part shaded.
            facets.Quad(At(-0.75f, 0), At(-0.45f, 0.4f), At(0.45f, 0.4f), At(0.75f, 0), colour, light);
            facets.Triangle(At(-0.75f, 0), At(0.75f, 0), At(0, -0.9f), colour, Vector3.Normalize(shade));

            Vector3 At(float x, float y) => new(p.X + x, p.Y + y, 0);
        }
        facets.ToNode("gems");
    }

    private static bool IsAbout(int gem, bool above, string hex)
    {
        // 0.2 above the middle falls in the upper part, which is 0.4 high, and 0.3 below it in the
        // triangle.
        Vector3 at = Camera.All[0].WorldToScreen(new(PlaceOf(gem) + new Vector2(0, above ? 0.2f : -0.3f), 0));
        byte[] pixels = Host.ReadScreen();
        int i = ((int)at.Y * Screen.Width + (int)at.X) * 4;
        Colour want = Colour.Hex(hex);
        // Adds up the differences of the three channels; 0.03 allows 7 steps of 255 in total.
        return Math.Abs(pixels[i] / 255f - want.R) + Math.Abs(pixels[i + 1] / 255f - want.G) + Math.Abs(pixels[i + 2] / 255f - want.B) < 0.03f;
    }
}
