/*
 * Builds the jewel's effect: a gem, a tail and two bursts of stars in one model, one clip that
 * moves them all, and a prefab with its own camera. Make creates the nodes first, since the clip
 * addresses them by name and the prefab shows the same nodes. Spread poses a burst for any moment,
 * also before and after it is seen. Shapes are given in units and scaled to metres at the end.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Effects;

/// <summary>The jewel that flies over the screen when the player gets one. Its camera sees a height of two units, so it is very small.</summary>
public sealed class JewelMaker : IContentMaker
{
    private const string Folder = "GachaJewelGetEffect", Model = $"{Folder}/jewel.glb", Colour = "7EE4D2", Bright = "E9FFFB";
    /// <summary>
    /// The prefab lies on this layer, and the camera's mask is the one bit 1u &lt;&lt; 26, so the
    /// camera draws this layer and nothing else. Both take the number from here.
    /// </summary>
    private const int Layer = 26, Stars = 8;

    /// <summary>Units of the game in a metre: what is given in units here becomes metres.</summary>
    private const double Unit = 1 / Units.PerMetre;

    /// <summary>How far the jewel jumps before it flies, in units.</summary>
    private const double Jump = 0.2;

    public void Make(ContentOutput output)
    {
        ModelNode gem = new("gem") { Shape = Gem().Made("shine") };
        ModelNode[] start = Burst("start"), hit = Burst("hit");
        ModelNode tail = new("tail") { Shape = Solids.Disc(0, 0, 0, 0.09 * Unit, 0.09 * Unit, Bright, 12).TwoSided().Made("shine") };
        ModelNode[] all = [gem, tail, .. start, .. hit];
        MotionSketch get = new("get", 2.2, (p, t) =>
        {
            // The clip is keyed in seconds, so t is multiplied by its length. The gem pops up to
            // 1.3, rests at 1 from 0.4 s to 1.65 s and shrinks away by 1.85 s. The smallest keys
            // are just above 0, so the scale does not become exactly 0.
            double time = t * 2.2, size = Keys(time, (0, 0.01), (0.25, 1.3), (0.4, 1), (1.65, 1), (1.85, 0.001)) - 1;
            p.Move("gem", 0, Keys(time, (0, 0), (0.4, Jump * Unit))).Turn("gem", 0, time * 400).Swell("gem", size, size);
            double glow = Keys(time, (0.7, 0.001), (0.8, 1), (1.6, 0.5), (1.7, 0.001)) - 1;
            p.Move("tail", 0, Jump * Unit, 0.1 * Unit).Swell("tail", glow, glow);
            // The first burst fills 0 to 0.7 s at the gem's starting place. The second runs from
            // 1.55 s to 2.15 s at the height of the jump, and so ends before the clip does.
            Spread(p, start, time / 0.7, 0);
            Spread(p, hit, (time - 1.55) / 0.6, Jump);
        });
        output.BuiltIn(Model, GlbFile.Write(all, [get.Make(all)]), new { frameRate = MotionSketch.FrameRate });
        output.BuiltIn($"{Folder}/shine.mat", Materials.Text("CommonDiffuse"));

        Template Shown(string name, params ModelNode[] nodes) => new(name) { Children = [.. nodes.Select(static n => new Template(n.Name).Showing(Model, n, Folder, casts: false))] };
        // The "node:" paths below repeat the nesting base, flight, motion; a renamed or moved node
        // needs its path changed too. The base is inactive and the clip does not play by itself,
        // so the effect rests until it is started.
        output.BuiltIn($"{Folder}/GachaJewelGetEffect.prefab", new Template("GachaJewelGetEffect")
        {
            Layer = Layer,
            Children = [
                new Template("camera") { Position = new(0, 0, (float)(-10 * Unit)) }.With("Camera", new { Ortho = true, OrthoSize = 1, Near = 0.1, Far = 30, Clear = "DepthOnly", Depth = 90, Mask = 1u << Layer }),
                new Template("base") { Active = false, Children = [new Template("flight")
                {
                    Children = [new Template("motion")
                    {
                        Children = [Shown("start", start), Shown("move", tail), Shown("hit", hit), new Template("gem").Showing(Model, gem, Folder, casts: false)],
                    }
                        .With("ClipPlayer", new { Default = $"{Model}#{get.Name}", PlaysByItself = false })],
                }.With("MoveTween")] },
                new("end") { Position = new(0, (float)(Jump * Unit), 0) }],
        }.With("GachaJewelGetEffect", new
        {
            m_effectCamera = "node:camera",
            m_effectBase0 = "node:base",
            m_effectStart = "node:base/flight/motion/start",
            m_effectMove = "node:base/flight/motion/move",
            m_effectHit = "node:base/flight/motion/hit",
            m_effectEndPoint = "node:end",
            m_tweenBase1 = "node:base/flight",
            m_animationBase2 = "node:base/flight/motion",
        }).ToText());
    }

    /// <summary>
    /// The bright disc lies at 0.061, a hair above the body's top edge at 0.06, so that the two do
    /// not flicker in one plane.
    /// </summary>
    private static Shape Gem() => (Solids.Lathe([(0, -0.09), (0.075, 0.02), (0.05, 0.06)], 8, Colour, even: true).Varied(3, 0.16)
        + Solids.Disc(0, 0, 0, 0.02, 0.02, Bright, 4).TurnedX(Math.PI / 2).Moved(0, 0.061, 0).TwoSided()).Scaled(Unit);

    /// <summary>
    /// The index makes each star's name unique, which Spread needs to move them one by one.
    /// </summary>
    private static ModelNode[] Burst(string name) =>
        [.. Enumerable.Range(0, Stars).Select(i => new ModelNode($"{name}_{i}") { Shape = Star(i).Made("shine") })];

    private static Shape Star(int seed) => (Solids.Disc(0, 0, 0, 0.012, 0.045, seed % 2 == 0 ? Bright : "FFE6A8", 4)
        + Solids.Disc(0, 0, 0, 0.045, 0.012, seed % 2 == 0 ? Bright : "FFE6A8", 4)).TwoSided().Scaled(Unit);

    /// <param name="share">0 to 1 while the stars fly apart.</param>
    /// <param name="height">Where they begin, in units.</param>
    private static void Spread(Pose p, ModelNode[] stars, double share, double height)
    {
        // Outside the burst's time the stars shrink to a thousandth, which hides them. Inside it
        // they lose the square of the share: at 0.5 they still have 0.75 of their size.
        double size = share is <= 0 or >= 1 ? -0.999 : -share * share;
        for (int i = 0; i < stars.Length; i++)
        {
            // The root makes them start fast and slow down: a quarter of the time brings half the
            // reach, 0.13 units. The share is below 0 before a burst begins, so without the clamp
            // the root would be no number.
            double angle = i * Math.Tau / stars.Length, reach = 0.26 * Math.Sqrt(Math.Clamp(share, 0, 1));
            p.Move(stars[i].Name, Math.Cos(angle) * reach * Unit, (height + Math.Sin(angle) * reach) * Unit, -0.05 * Unit).Swell(stars[i].Name, size, size);
        }
    }
}
