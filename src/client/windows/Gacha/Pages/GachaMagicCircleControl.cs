/*
 * Draws a ring of twelve stars that turns by itself, with a waiting sign on top; Init tints the
 * stars by the kind of play.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A circle of stars that turns while a play is under way.</summary>
public sealed class GachaMagicCircleControl : Behaviour
{
    public const string Path = "DressUpGacha/MagicCircle";

    private const int Stars = 12, Radius = 150, StarSize = 40, AboveWindows = 1200;
    private const float DegreesASecond = 70;

    /// <summary>By the type.</summary>
    private static readonly Colour[] s_colours = [Tones.Reward, Tones.Yes, Tones.Info, Rarity.M.Tone(), Rarity.SR.Tone()];

    private readonly Node _ring;

    private GachaMagicCircleControl(Node root)
    {
        root.Panel(AboveWindows);
        _ring = root.Add("Ring");
        for (int i = 0; i < Stars; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Stars);
            // The stars stand 30 degrees apart, so star 3 is at about (0, 150). Even ones are 40
            // wide, odd ones 28.
            _ring.Add($"Star{i}", Radius * cos, Radius * sin).Sprite(i % 2 == 0 ? "glyph_star" : "glyph_star-four-points", 1)
                .SetSize(StarSize - i % 2 * 12, StarSize - i % 2 * 12);
        }
        root.Waiting(depth: 2);
    }

    public enum MagicCircleType
    {
        DRESSUP, BONUS, SPECIAL, LOTTERY, RARE_LOTTERY
    }

    public void Init(MagicCircleType type)
    {
        // A type beyond the table yields a default colour with no alpha, which fails the test and
        // falls back to the first entry.
        Colour colour = s_colours.ElementAtOrDefault((int)type) is { A: > 0 } own ? own : s_colours[0];
        foreach (Node star in _ring.Children)
        {
            star.Get<Sprite>()!.Colour = colour;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GachaMagicCircleControl(root)));

    /// <summary>
    /// The angle comes from the clock, not from added steps, so uneven frames cause no drift; a
    /// turn takes about 5.1 seconds.
    /// </summary>
    protected override void Frame() => _ring.LocalRotation = Angles.ToRotation(new(0, 0, (float)(FrameTime.RealNow * DegreesASecond % 360)));
}
