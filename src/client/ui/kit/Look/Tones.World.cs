namespace Kit;

/// <summary>Colours of what stands in the world, on the maps and in the chat.</summary>
public static partial class Tones
{
    /// <summary>Of the lines in the chat, by who hears them, and of their tabs.</summary>
    public static class Chat
    {
        public static readonly Colour Near = Colour.Hex("FFF8EA"), Party = Colour.Hex("8FD4FF"), Guild = Colour.Hex("A3E89A"), Tell = Colour.Hex("FFB3D6"),
            Public = Colour.Hex("FFDC94"), System = Colour.Hex("C8D1F2"), Channel = Colour.Hex("C9A4FF");

        /// <summary>The same on paper.</summary>
        public static class OnPaper
        {
            public static readonly Colour Near = Tones.OnPaper.Main, Party = Tones.OnPaper.Link, Guild = Colour.Hex("2F6F2B"), Tell = Colour.Hex("AD2C66"),
                Public = Tones.OnPaper.Title, Channel = Colour.Hex("7140BC");
        }
    }

    /// <summary>Of the names over heads and of their outlines: 0xRRGGBB, by the numbers of <see cref="DrawNameColorUtility"/>.</summary>
    public static readonly (int Text, int Outline)[] Names =
    [
        (0x0AB4BF, 0x404040), (0xAAAAAA, 0x404040), (0x73E923, 0x141F20), // players: plain, of the own party, of another one
        (0x0DFFF2, 0x000000), (0xDADADA, 0x000000), (0xA4FF52, 0x0E140E), // the same as a target
        (0xF26651, 0x404040), // of the own guild
        (0xA0438E, 0x606060), (0xFF00FF, 0x000000), (0xD759BD, 0x404040), // townsfolk: far, target, near
        (0xA0A000, 0x606060), (0xFFFF00, 0x000000), (0xC0C000, 0x404040), // monsters: the same
        (0x800000, 0x000000), // fought by others
        (0xA02D00, 0x606060), (0xFF8C00, 0x000000), (0xC04D00, 0x404040), (0xFF0000, 0x000000), // opened, and angry at us
        (0xA02D00, 0x606060), (0xFF8C00, 0x000000), (0xC04D00, 0x404040), (0xFF0000, 0x000000), // opened for all
        (0xFF0000, 0x800000), (0x800000, 0x800000), // angry at us, at others
        (0xFF00FF, 0x000000), // the guild in a balloon
        (0xC0C0C0, 0x000000), // not to be attacked
    ];

    /// <summary>On boards, of every outline that is not black.</summary>
    public static readonly Colour NameOutline = new(0.1f, 0.1f, 0.1f, 1);

    /// <summary>Of the notice that the tracked monster is near.</summary>
    public static readonly Colour QuarryNear = Colour.Hex("EA5DCA");

    /// <summary>Of the marks on the maps, and of what lies over them.</summary>
    public static class Map
    {
        public static readonly Colour Here = OnInk.Good, Chosen = OnInk.Title, Place = OnInk.Main, Unreachable = OnInk.Disabled;
        public static readonly Colour Player = new(0.2f, 0.7f, 1), Party = new(0, 1, 0), Townsfolk = new(1, 0, 1), Monster = new(1, 0, 0),
            ChosenMonster = new(0.5f, 0.5f, 0.5f);
        public static readonly Colour Cloud = Colour.Hex("4E5CAA"), DarkMist = Colour.Hex("171A3C"), Haze = Colour.Hex("BFE4F2");
    }

    /// <summary>The light on figures that are made or chosen.</summary>
    public static readonly Colour Studio = Colour.Hex("F4F4F4");

    /// <summary>What those who make a character can choose. The content paints its models in the same colours.</summary>
    public static class People
    {
        /// <summary>0xRRGGBB, by the choice.</summary>
        public static readonly int[] Hair =
        [
            0x6A4A5E, 0xA4573F, 0xE7DCF2, 0x3F4A6E, 0x6AA36A, 0xF2C063, 0x2E2A3A, 0xD98C5F, 0xFF9F93, 0xF7F1E6,
            0x6B4632, 0xD9483F, 0xFFE9A8, 0x8C93A8, 0x7A4FB5, 0xA6E3C8, 0xE86FA8, 0x2F5DB0, 0xB08D5B,
        ];

        /// <summary>The faces have these tones, in turn. Arms and legs must match.</summary>
        public static readonly Colour[] Skin = [.. new[] { "FFD9BA", "FFE6D2", "F2C19B", "D9A077", "B57B55", "8A5A42" }.Select(static tone => Colour.Hex(tone))];
    }

    /// <summary>The light of the hall in which prize chests are opened.</summary>
    public static class ChestHall
    {
        public static readonly Colour Shadow = Colour.Hex("283554"), Ambient = Colour.Hex("3F3759"), Fog = Colour.Hex("DDD9CD");
    }

    /// <summary>Of circles on the ground, by what their skill does.</summary>
    public static class Circles
    {
        public static readonly Colour Attack = Colour.Hex("8FE07A"), Help = Colour.Hex("74BEFF"), Harm = Colour.Hex("FF9383"), Other = PaperLight;
    }

    /// <summary>Of the bar over somebody who casts, by what the skill does.</summary>
    public static class Casts
    {
        public static readonly Colour Heal = Colour.Hex("80FF00"), Damage = Colour.Hex("FF8000"), Status = Colour.Hex("FF80BF"), Other = Colour.Hex("80FFFF");
    }

    /// <summary>Of the bar of a skill that cools down.</summary>
    public static class Recasts
    {
        public static readonly Colour Heal = Gauges.Hp, Damage = Danger, Status = Rarity.EX.Tone(), Other = Info, None = OnInk.Second;
    }

    /// <summary>Of what flies and glows around the figures.</summary>
    public static class Effects
    {
        public static readonly Colour Glow = Colour.Hex("80FFFF"), HateLine = Colour.Hex("FFEB04");

        /// <summary>Of the balloon that names an action: over the one who acts, and over others.</summary>
        public static readonly Colour ActsBalloon = Colour.Hex("FFB04D"), OtherBalloon = Colour.Hex("B0FF4D");

        /// <summary>By the number that a server gives.</summary>
        public static readonly Colour[] Numbered =
        [
            Curtain, Colour.Hex("FF0000"), Colour.Hex("00FF00"), Colour.Hex("0000FF"), Colour.Hex("FFFF00"), Colour.Hex("00FFFF"), Colour.Hex("FF00FF"),
            Colour.Hex("FFB366"), AsDrawn,
        ];

        /// <summary>What jumps out of a chest, by its rank.</summary>
        public static readonly Colour[] Finds = [new(0, 1, 1, 0.8f), new(1, 1, 0, 0.8f), new(0, 1, 0, 0.8f), new(1, 0.5f, 0, 0.8f), new(0.8f, 0, 0.8f, 0.8f)];
    }
}
