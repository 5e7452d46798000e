namespace Kit;

/// <summary>A dialog that is as large as what it says: a sign on the upper edge, a message, and the answers below.</summary>
public sealed class DialogFrame : Behaviour
{
    private const int Inside = 28, AboveText = 46, BelowText = 40, BelowAnswers = 20, DetailGap = 6, Edge = 24;
    private const int LeastWidth = 376, UsualText = 500, LongText = 820, TallText = 330, LeastAnswer = 152, LongFrom = 3, AnswerInside = 28;
    private const int MostHeight = 640; // the sign above it still fits on the screen

    private static readonly MultiKeyInput s_keys = new();

    private string _text = "";
    private int _fontSize;
    private Node? _scrolling;

    /// <summary>The first sentence, in larger letters when more follows.</summary>
    public required Label Message { get; init; }

    public required Label Detail { get; init; }

    /// <summary>0 is the way on and stands at the right. Only active ones have a place.</summary>
    public required List<Button> Answers { get; init; }

    public required FocusScope Focus { get; init; }

    /// <summary>KEY_CLEAR presses the way back: the last answer there is. False when the owner looks after keys.</summary>
    public bool TakesKeys { get; set; } = true;

    /// <summary>0 follows the text.</summary>
    public int Width
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Fit();
            }
        }
    }

    /// <summary>Its least size; the frame grows with its text.</summary>
    public Vector2 Least
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Fit();
            }
        }
    }

    /// <summary>Room between the message and the answers for what the dialog holds besides. Its node is <see cref="Middle"/>.</summary>
    public int MiddleHeight
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Fit();
            }
        }
    }

    public Node Middle => field ??= Node.Add("Middle");

    public bool IsLeft
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Fit();
            }
        }
    }

    /// <summary>One size for the whole message; 0 for the usual ones.</summary>
    public int FontSize
    {
        get => _fontSize > 0 ? _fontSize : Message.FontSize;
        set
        {
            if (_fontSize != value)
            {
                (_fontSize, string text, _text) = (value, _text, "");
                Say(text);
            }
        }
    }

    /// <param name="letters">How many of them can be seen; the others keep their room.</param>
    public void Say(string text, int letters = int.MaxValue)
    {
        bool isNew = _text != text;
        _text = text;
        int split = _fontSize > 0 ? -1 : EndOfFirstSentence(text);
        string message = split < 0 ? text : text[..split], detail = split < 0 ? "" : text[(split + 1)..];
        Message.Text = TypedText.Show(message, letters);
        Detail.Text = TypedText.Show(detail, letters - message.Length);
        if (isNew)
        {
            Wear(_fontSize > 0 ? new(_fontSize, _fontSize * 7 / 5, 700) : TextStyle.Button);
            Fit();
        }
    }

    public void SetAnswer(int index, string text)
    {
        Answers[index].Node.Active = true;
        Answers[index].Node.GetBelow<Label>(true)!.Text = text;
        Fit();
    }

    /// <summary>The first answer loses something: it turns red, and keys begin at the way back.</summary>
    public void Warn(string sign)
    {
        Answers[0].Node.Get<ButtonSkin>()!.Kind = ButtonKind.Danger;
        Node.SetSign(sign, ButtonKind.Danger);
        Focus.First = Answers[^1].Node;
    }

    /// <summary>Keys begin on the paper itself, so that a press that was meant for something else answers nothing. An arrow leads to the answers.</summary>
    public void FocusNoAnswer()
    {
        ZQUIKeyNavigation way = Node.GetOrAdd<ZQUIKeyNavigation>();
        way.constraint = ZQUIKeyNavigation.Constraint.Explicit;
        way.onRight = Answers[0].Node;
        way.onLeft = way.onUp = way.onDown = Answers.FindLast(static b => b.Node.Active)?.Node;
        Focus.First = Node;
    }

    /// <summary>Gives everything its place anew.</summary>
    public void Fit()
    {
        Scene.DestroyNow(_scrolling);
        Message.Node.Active = Detail.Node.Active = true;
        int answers = 0, answerWidth = LeastAnswer;
        foreach (Button button in Answers)
        {
            if (button.Node.Active)
            {
                answers++;
                answerWidth = Math.Max(answerWidth, (int)MathF.Ceiling(button.Node.GetBelow<Label>(true)!.PrintedSize.X) + 2 * AnswerInside);
            }
        }
        int answersWidth = answers * (answerWidth + Sizes.BetweenButtons) - Sizes.BetweenButtons;
        int most = Width > 0 ? Width - 2 * Inside : Math.Max(Math.Max(UsualText, (int)Least.X - 2 * Inside), answersWidth);
        Vector2 message = Measure(Message, most), detail = Measure(Detail, most);
        bool isLong = message.Y > LongFrom * Message.LineHeight;
        if (isLong && _fontSize == 0)
        {
            Wear(TextStyle.Body); // for reading
            message = Measure(Message, most);
        }
        if (Width == 0 && message.Y + detail.Y > TallText)
        {
            (message, detail) = (Measure(Message, LongText), Measure(Detail, LongText));
        }
        int textWidth = (int)MathF.Ceiling(Math.Max(message.X, detail.X));
        int width = Width > 0 ? Width : Math.Max(Math.Max(LeastWidth, (int)Least.X), Math.Max(textWidth + 2 * Inside, answersWidth + 2 * Edge));
        float text = message.Y + (detail.Y > 0 ? detail.Y + DetailGap : 0);
        int below = answers > 0 ? BelowText + (isLong ? Sizes.Base : 0) + Sizes.Button + BelowAnswers : AboveText;
        int room = Math.Max(MostHeight - AboveText - MiddleHeight - below, TextStyle.Body.Line);
        bool scrolls = text > room;
        text = Math.Min(text, room);
        int needed = AboveText + (int)MathF.Ceiling(text) + MiddleHeight + below;
        int height = Math.Max((int)Least.Y, needed);
        Node.Get<Widget>()!.SetSize(width, height);
        Node.Child("Shadow")!.Get<Widget>()!.SetSize(width, height);
        Node.Child("Sign")!.LocalPosition = new(0, height / 2 - Questions.SignSink, 0);

        float top = height / 2f - AboveText - (height - needed) / 2f;
        Put(Message, width, message, top, isLong);
        Put(Detail, width, detail, top - message.Y - DetailGap, isLong);
        if (scrolls)
        {
            Scroll(width - 2 * Inside - Sizes.Small, room - BelowText, top); // its fading edge needs room too
        }
        Middle.LocalPosition = new(0, top - text - MiddleHeight / 2f, 0);
        PutAnswers(answerWidth, answersWidth, BelowAnswers + Sizes.Button / 2f - height / 2f);
    }

    protected override void Frame()
    {
        if (TakesKeys && Focus.IsTop && Answers.FindLast(static b => b.Node.Active) is { IsEnabled: true } back && s_keys.oneCheckBack())
        {
            back.OnClick.Run();
        }
    }

    /// <summary>Servers may say more than the screen holds, and the answers must stay within reach.</summary>
    private void Scroll(int width, int height, float top)
    {
        Message.Node.Active = Detail.Node.Active = false;
        (Label all, ScrollView view, _) = Node.LongText("Reading", -Sizes.Small / 2f, top - height / 2f, width, height, onPaper: true);
        all.Text = _text;
        view.Reset();
        _scrolling = view.Node.Parent;
    }

    private void PutAnswers(int width, int all, float y)
    {
        float right = all / 2f;
        foreach (Button button in Answers)
        {
            if (button.Node.Active)
            {
                button.Node.Get<Widget>()!.SetSize(width, Sizes.Button);
                button.Node.LocalPosition = new(right - width / 2f, y, 0);
                right -= width + Sizes.BetweenButtons;
            }
        }
    }

    private void Wear(TextStyle style)
    {
        Message.FontSize = style.Size;
        Message.Font = Fonts.Of(style.Weight);
        Message.Spacing = new(0, style.Line - style.Size);
    }

    private void Put(Label label, int width, Vector2 size, float top, bool isLong)
    {
        label.Align = IsLeft || isLong ? Align.Left : Align.Centre;
        label.Node.LocalPosition = new(IsLeft ? Inside + size.X / 2 - width / 2f : 0, top, 0);
    }

    /// <summary>As wide as its text, or wrapped when that is too wide.</summary>
    private static Vector2 Measure(Label label, int most)
    {
        if (label.Text.Length == 0)
        {
            return Vector2.Zero;
        }
        label.Overflow = Overflow.FreeSize;
        Vector2 size = label.PrintedSize;
        if (size.X > most)
        {
            label.Overflow = Overflow.FreeHeight;
            label.SetSize(most, label.Height);
            size = label.PrintedSize;
        }
        return size;
    }

    private static int EndOfFirstSentence(string text)
    {
        int end = text.IndexOf('\n');
        return end > 0 && text[end - 1] is '。' or '！' or '？' or '.' or '!' or '?' ? end : -1;
    }
}
