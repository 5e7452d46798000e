namespace gameMainParts;

/// <summary>The speech balloon of a name board. Its text is set at twice its size and shown at half.</summary>
internal sealed class ChatBalloon
{
    public const int LineWidth = 340;

    /// <summary>No chat line is as long; what is longer is cut.</summary>
    private const int MostCharacters = 160;
    private const float TextScale = 0.5f;
    private const int SideMargins = 40, EndMargins = 30, LeastWidth = 60, LeastHeight = 50;

    /// <summary>The lower part of the frame's picture is empty: there the tail stands.</summary>
    private const int Tail = 10;

    /// <summary>All but the tail.</summary>
    private readonly Node _body;
    private readonly Label _text;
    private readonly Sprite _tail;

    public ChatBalloon(Node parent)
    {
        Node = parent.Add("ChatBalloon");
        Node.Panel(CharacterNameBBList.PanelDepth); // so that one balloon covers another as a whole
        _body = Node.Add("Body");
        Frame = _body.Add("Frame").Sprite("balloon");
        Frame.Pivot = Pivot.Bottom;
        _tail = Node.Add("Tail").Sprite("balloon_tail", 1);
        _tail.Pivot = Pivot.Bottom;
        _tail.SizeToPicture();
        _text = _body.Text("Text", "", new(30, 38, TextStyle.Small.Weight), Tones.OnPaper.Main);
        _text.UseCodes = false;
        _text.Overflow = Overflow.FreeHeight;
        _text.SetSize(LineWidth, _text.Height);
        _text.Node.LocalScale = new(TextScale);
        Speaker = new(_body.Text("Speaker", "", TextStyle.Tiny, Tones.OnInk.Main, pivot: Pivot.Left).Outlined());
        Guild = new(_body.Text("Guild", "", TextStyle.Tiny, Tones.OnInk.Main, pivot: Pivot.Left).Outlined());
    }

    public Node Node { get; }

    public Sprite Frame { get; }

    public NameLabel Speaker { get; }

    public NameLabel Guild { get; }

    public void Say(string text, Colour textColour, Colour ground, bool flip)
    {
        _text.Text = NameLabel.OneLine(text, MostCharacters);
        _text.Colour = textColour;
        Vector2 size = _text.PrintedSize * TextScale;
        Frame.SetSize((int)Math.Max(size.X + SideMargins, LeastWidth), (int)Math.Max(size.Y + EndMargins, LeastHeight));
        Frame.Colour = _tail.Colour = ground;
        Frame.Flip = _tail.Flip = flip ? Flip.Horizontal : Flip.None;
        _text.Node.LocalPosition = new(0, (Frame.Height + Tail) / 2f, 0);
    }

    /// <summary>Moves it so far that the edge of the picture cuts nothing off. The tail stays over the speaker.</summary>
    /// <param name="isSpeakerSeen">False hides it: the line is then told at the side of the screen.</param>
    public void KeepInPicture(Camera camera, bool isSpeakerSeen)
    {
        _body.Active = _tail.Node.Active = isSpeakerSeen;
        Vector3 foot = camera.WorldToScreen(Node.Position);
        float unit = camera.WorldToScreen(Vector3.Transform(Vector3.UnitX, Node.LocalToWorld)).X - foot.X;
        if (foot.Z <= 0 || unit <= 0)
        {
            return;
        }
        float half = Frame.Width / 2f, names = 2 * TextStyle.Tiny.Line;
        float aside = Math.Max(half - foot.X / unit, 0) + Math.Min((Screen.Width - foot.X) / unit - half, 0);
        float down = Math.Min((Screen.Height - foot.Y) / unit - Frame.Height - names, 0);
        _body.LocalPosition = new(aside, down, 0);
        _tail.Node.LocalPosition = new(0, down, 0);
    }

    /// <summary>Call after <see cref="Say"/>: the names sit on the frame's upper edge.</summary>
    public void Sign(string name, Colour nameColour, string guild, Colour guildColour)
    {
        float left = Sizes.Small - Frame.Width / 2f;
        Speaker.Text = name;
        Speaker.Label.Colour = nameColour;
        Speaker.Label.Node.LocalPosition = new(left, Frame.Height, 0);
        Guild.Text = guild;
        Guild.Label.Colour = guildColour;
        Guild.Label.Node.LocalPosition = new(left, Frame.Height + TextStyle.Tiny.Line, 0);
    }
}
