namespace Kit;

/// <summary>Every colour of the interface. Nothing else names one.</summary>
public static partial class Tones
{
    public static readonly Colour InkEdge = Colour.Hex("10142E"), InkDeep = Colour.Hex("1F2652"), Ink = Colour.Hex("2A3368"), InkLight = Colour.Hex("343F7D");
    public static readonly Colour Dimmer = Colour.Hex("0C1030A8");
    public static readonly Colour Paper = Colour.Hex("FBEBCD"), PaperLight = Colour.Hex("FFFAEE"), PaperLine = Colour.Hex("D3A25F");

    /// <summary>Yes, go on, better.</summary>
    public static readonly Colour Yes = Colour.Hex("62DCC3");

    /// <summary>Danger, loss, worse. Not for a plain "no".</summary>
    public static readonly Colour Danger = Colour.Hex("FF9383");

    public static readonly Colour Reward = Colour.Hex("FFD27A"), Plain = Colour.Hex("4E5CAA"), PaperButton = Colour.Hex("FFF1D6"), Info = Colour.Hex("74BEFF");
    public static readonly Colour Disabled = Colour.Hex("6C77AC");

    /// <summary>The game's name runs from <see cref="PaperLight"/> to this.</summary>
    public static readonly Colour LogoFoot = Colour.Hex("FFC65C");

    /// <summary>Of the row of an item that is worn.</summary>
    public static readonly Colour Worn = Colour.Hex("232B49");

    /// <summary>Shows a picture in its own colours.</summary>
    public static readonly Colour AsDrawn = Colour.White;

    /// <summary>Around a quest on the road map that is still locked.</summary>
    public static readonly Colour LockedQuest = new(1, 0.5f, 0, 0.75f);

    /// <summary>Covers the whole screen between two views, and stands around films.</summary>
    public static readonly Colour Curtain = Colour.Black;

    /// <summary>Around the card at the end of an ad's film.</summary>
    public static readonly Colour AdEnd = new(0.6f, 0.6f, 0.6f);

    /// <summary>Tints a picture that cannot be used now.</summary>
    public static readonly Colour Greyed = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>The alpha of what cannot be used now.</summary>
    public const float Pale = 0.45f;

    /// <summary>Where keys and pads are, and nothing else.</summary>
    public static readonly Colour Focus = Colour.Hex("FFB238");

    public static Colour On(this Tone tone, bool paper) => tone switch
    {
        Tone.Second => paper ? OnPaper.Second : OnInk.Second,
        Tone.Disabled => paper ? OnPaper.Disabled : OnInk.Disabled,
        Tone.Title => paper ? OnPaper.Title : OnInk.Title,
        Tone.Good => paper ? OnPaper.Good : OnInk.Good,
        Tone.Bad => paper ? OnPaper.Bad : OnInk.Bad,
        Tone.Link => paper ? OnPaper.Link : OnInk.Link,
        _ => paper ? OnPaper.Main : OnInk.Main,
    };

    /// <summary>Texts mark gain, loss and headings with codes of their own. Each becomes the tone of that meaning, so that it can be read on its ground.</summary>
    /// <param name="label">The colour of the text around it: only texts on paper are dark.</param>
    public static Colour OfCode(Colour code, Colour label)
    {
        bool onPaper = label.R + label.G + label.B < 1.5f;
        return TextCodes.ToneOf(code)?.On(onPaper) ?? code;
    }

    /// <summary>Texts on ink and over the world.</summary>
    public static class OnInk
    {
        public static readonly Colour Main = Colour.Hex("FFF8EA"), Second = Colour.Hex("C8D1F2"), Disabled = Colour.Hex("A6B0DB"), Title = Colour.Hex("FFE3A6"),
            Good = Colour.Hex("7FE6CF"), Bad = Colour.Hex("FFAA9C"), Link = Colour.Hex("9AD4FF"), Line = Colour.Hex("C8D1F230");
    }

    /// <summary>Texts on paper.</summary>
    public static class OnPaper
    {
        public static readonly Colour Main = Colour.Hex("2B2F5C"), Second = Colour.Hex("5D5470"), Disabled = Colour.Hex("71677F"), Title = Colour.Hex("8A4B12"),
            Good = Colour.Hex("0F6F64"), Bad = Colour.Hex("B2332F"), Link = Colour.Hex("1F5FA8"), Line = Colour.Hex("D3A25F90");
    }

    /// <summary>Texts on buttons.</summary>
    public static class OnButton
    {
        public static readonly Colour Bright = Colour.Hex("1B2148"), Plain = Colour.Hex("FFF8EA"), Disabled = Colour.Hex("D3D9F2");
    }

    /// <summary>Buttons under the mouse and held down.</summary>
    public static class Buttons
    {
        public static readonly Colour PlainOver = Colour.Hex("6370B4"), PlainHeld = Colour.Hex("47539B"), YesOver = Colour.Hex("8EE6D4"),
            YesHeld = Colour.Hex("58C4B1"), DangerOver = Colour.Hex("FFB1A6"), DangerHeld = Colour.Hex("E28479"), RewardOver = Colour.Hex("FFDF9F"),
            RewardHeld = Colour.Hex("E2BB71"), PaperOver = Colour.Hex("FFF5E1"), PaperHeld = Colour.Hex("E2D6C2");
    }

    /// <summary>The name of the skill that the action button offers.</summary>
    public static class Offers
    {
        public static readonly Colour Heal = new(0.6f, 0.7f, 1), Damage = new(1, 0.7f, 0.5f), Status = new(1, 1, 0.5f);
    }

    public static class Gauges
    {
        public static readonly Colour Hp = Colour.Hex("86DF73"), HpLow = Colour.Hex("FF9383"), Mp = Colour.Hex("6FB7FF"),
        Exp = Colour.Hex("FFD27A"), Cast = Colour.Hex("C9A4FF"),
            EnemyHp = Colour.Hex("FF8A7A"), Lost = Colour.Hex("C9545E"), EnemyLost = Colour.Hex("FFF1D6");
    }
}
