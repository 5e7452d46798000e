namespace ContentBuilder.Models.Effects;

/// <summary>How the effect models look, by their number less 10000. content/server/effects.csv names those that the local server uses.</summary>
internal static class SkillLooks
{
    private const string Gold = "FFC23C", Pale = "FFF1A8", Red = "FF5A4A", Coral = "FF7F66", Ice = "7FD0FF", Blue = "4F9CFF",
        Green = "4FE07A", Violet = "A45CFF";

    private static readonly Grains s_gathering = new("", 0, 46, 4.5, 14, 1, 40, 20, 2), s_striking = new("star", 20, 0, 11, 130, 0.4, 180, 3, 0) { Height = 1 };
    private static readonly Grains s_healing = new("leaf", 12, 30, 8, 30, 1, 30, 18, 1.4), s_burning = new("flame", 10, 26, 19, 34, 0.7, 20, 13, 3) { Height = 0.3, Spin = 0 };
    private static readonly Grains s_freezing = new("star", 22, 20, 11, 110, 0.8, 45, 12, -8), s_shining = new("star", 10, 40, 7, 80, 0.9, 8, 20, 1);
    private static readonly Grains s_drawingIn = new("", 20, 40, 8, -60, 0.55, 180, 38, 0) { Height = 1 };
    private static readonly Grains s_wave = new("ring", 1, 0, 16, 0.1, 0.3, 1, 0, 0) { Height = 1, Growth = 5 };

    private static readonly Dictionary<int, Look> s_named = new()
    {
        [0] = new(Red, 0.6, s_striking with { Burst = 8, Size = 7, Speed = 80 }),
        [1] = new(Gold, 0.7, s_striking, s_wave),
        [2] = new("7FC4FF", 0.7, s_striking with { Height = 0, Burst = 14 }) { Cuts = true },
        [3] = new(Coral, 1.3, s_burning, s_shining with { Colour = Pale }),
        [4] = new(Ice, 1.3, s_freezing, s_wave) { Circle = 1.3 },
        [5] = new(Coral, 1.2, new("", 46, 0, 15, 210, 0.55, 88, 10, 0), s_freezing with { Colour = Pale, Radius = 50 }) { Circle = 4 },
        [6] = new(Green, 1.6, s_healing, s_shining with { Colour = Pale, Rate = 14 }) { Circle = 1.1 },
        [7] = new(Blue, 1.4, s_shining, s_wave) { Circle = 1.1, Pillar = 1.6 },
        [8] = new(Violet, 1.4, s_drawingIn, s_burning with { Colour = "4A2C7A", Rate = 24, Burst = 0 }) { Circle = 1.2 },
        [9] = new(Gold, 2.2, s_shining with { Rate = 30 }, s_striking with { Colour = Pale, Burst = 12, Size = 8 }) { Circle = 1.6, Pillar = 4 },
        [10] = new(Pale, 2, s_healing, s_shining) { Circle = 1.4, Pillar = 3 },
        [11] = new(Pale, 1.4, s_striking with { Burst = 16, Speed = 240, Size = 9, Life = 0.6 }, s_wave with { Growth = 12 }) { Circle = 3, Pillar = 5 },
        [18] = new(Pale, 0.5, s_wave with { Size = 8, Growth = 3 }),
        [20] = new(Coral, 2, s_gathering) { Circle = 1, Loops = true },
        [21] = new(Violet, 2, s_gathering) { Circle = 1.2, Loops = true },
        [22] = new(Green, 2, s_gathering) { Circle = 1, Loops = true },
        [23] = new(Red, 2, s_drawingIn) { Circle = 1.5, Loops = true },
        [24] = new(Gold, 2, s_drawingIn, s_shining) { Circle = 1.6, Loops = true },
        [25] = new(Gold, 2, s_shining with { Burst = 0, Rate = 10, Speed = 40 }) { Loops = true },
        [26] = new(Ice, 2, s_gathering with { Rate = 20 }) { Circle = 1.3, Loops = true },
        [31] = new(Violet, 2, s_drawingIn, s_shining) { Circle = 1.8, Pillar = 4 },
    };

    private static readonly Grains[] s_kinds = [s_gathering, s_striking, s_healing, s_burning, s_freezing, s_wave, s_shining, s_drawingIn];
    private static readonly string[] s_colours = [Blue, Gold, Green, Coral, Ice, "3FDCC0", Pale, Violet, "FF6FA8", Red];

    /// <summary>A number without a look of its own gets one of eight kinds in some colour, so that neighbours differ.</summary>
    public static Look Of(int number) => s_named.GetValueOrDefault(number)
        ?? new(s_colours[number * 3 % s_colours.Length], 2, s_kinds[number % s_kinds.Length]) { Circle = number % 2 == 0 ? 1 : 0 };

    /// <summary>One kind of particles; sizes are in units.</summary>
    /// <param name="Up">How fast they rise; below 0 they fall.</param>
    public sealed record Grains(string Picture, int Burst, int Rate, double Size, double Speed, double Life, double Spread, double Radius, double Up)
    {
        /// <summary>Null for that of the effect.</summary>
        public string? Colour { get; init; }

        /// <summary>Where they begin, in metres.</summary>
        public double Height { get; init; } = 0.1;

        /// <summary>Their last size, as a share of the first.</summary>
        public double Growth { get; init; } = 0.35;

        /// <summary>Degrees a second, to either side; with 0 they stand upright.</summary>
        public double Spin { get; init; } = 120;
    }

    public sealed record Look(string Colour, double Seconds, params Grains[] Grains)
    {
        /// <summary>The radius in metres of a circle that turns on the ground; 0 for none.</summary>
        public double Circle { get; init; }

        /// <summary>The height in metres of rays that stand around the character; 0 for none.</summary>
        public double Pillar { get; init; }

        /// <summary>Two crossed strokes.</summary>
        public bool Cuts { get; init; }

        public bool Loops { get; init; }
    }
}
