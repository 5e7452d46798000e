namespace Kit;

/// <summary>What a <see cref="Flow"/> shows: texts, pictures, lines and marks.</summary>
public static class FlowTexts
{
    private const int GlyphSize = 24, PictureSize = 48, LeastLength = 40;

    /// <summary>A line that ends in "…" where room is short. Over the world it gets its outline.</summary>
    /// <param name="style">Null for <see cref="TextStyle.Strong"/>.</param>
    public static Label Text(this Flow flow, string name, string text = "", TextStyle? style = null, Tone tone = Tone.Main) =>
        Write(flow, name, text, style ?? TextStyle.Strong, tone, wraps: false);

    /// <summary>A text that wraps at the width of its flow.</summary>
    /// <param name="style">Null for <see cref="TextStyle.Body"/>.</param>
    public static Label Paragraph(this Flow flow, string name, string text = "", TextStyle? style = null, Tone tone = Tone.Main) =>
        Write(flow, name, text, style ?? TextStyle.Body, tone, wraps: true);

    /// <summary>A caption at the left and its value at the right.</summary>
    /// <param name="coin">For an amount of money: what it is counted in.</param>
    /// <returns>The value.</returns>
    public static Label Value(this Flow flow, string name, string caption, string value = "", string coin = "")
    {
        Flow line = flow.Row(name);
        line.Text("Caption", caption, tone: Tone.Second).Grow();
        if (coin.Length > 0)
        {
            line.Icon("Coin", coin, Sizes.SmallCoin);
        }
        return line.Text("Value", value, TextStyle.Strong with { Weight = 900 });
    }

    /// <summary>A sprite in its own colours.</summary>
    public static Sprite Icon(this Flow flow, string name, string sprite = "", int size = PictureSize) =>
        flow.Put(flow.Node.Add(name).Sprite(sprite, flow.Depth).At(0, 0, size, size));

    /// <summary>A white sprite in the colour of a text.</summary>
    public static Sprite Glyph(this Flow flow, string name, string sprite, Tone tone = Tone.Main, int size = GlyphSize) =>
        flow.Icon(name, sprite, size).Toned(tone);

    public static Picture Picture(this Flow flow, string name, Texture? texture, int width, int height) =>
        flow.Put(flow.Node.Add(name).Picture(texture, flow.Depth).At(0, 0, width, height));

    /// <summary>The gold line below a heading.</summary>
    public static Sprite Divider(this Flow flow) => flow.Put(flow.Node.Divider(0, 0, LeastLength, flow.Depth)).Across();

    /// <summary>A hair line between groups.</summary>
    public static Box Line(this Flow flow)
    {
        Box line = flow.Put(flow.Node.Line(0, 0, LeastLength, flow.Depth)).Across();
        line.Colour = flow.IsOnPaper ? Tones.OnPaper.Line : Tones.OnInk.Line;
        return line;
    }

    /// <summary>A count or a word on a coloured tag that follows the width of its text. The tag is the parent of the label's node.</summary>
    public static Label Badge(this Flow flow, string name, string text, Colour colour)
    {
        Flow tag = flow.Row(name).Padded(Sizes.Small, Sizes.Hair).Aligned(Pivot.Centre);
        Label label = tag.Text("Label", text, TextStyle.Tiny with { Weight = 900, Line = TextStyle.Tiny.Size + 1 });
        label.Node.Get<FlowItem>()!.Tone = null;
        (label.Colour, label.Effect) = (Tones.OnButton.Bright, TextEffect.None);
        (((Sprite)tag.Widget).SpriteName, tag.Widget.Colour) = ("tag", colour);
        return label;
    }

    /// <summary>What the keys do, with the signs of the device in use. It pushes what follows it to the right.</summary>
    public static KeyHintRow Hints(this Flow flow, params (DisplayKeyCode Key, string Text)[] hints)
    {
        Widget room = flow.Node.Add("Hints").Widget().At(0, 0, 0, TextStyle.Small.Line);
        room.Pivot = Pivot.Left;
        KeyHintRow row = flow.Put(room.Node.Add(new KeyHintRow { InWindow = true, Hints = hints }));
        flow.Space();
        return row;
    }

    /// <summary>It takes all the width that it can get, in a row as in a column.</summary>
    internal static T Across<T>(this T control) where T : Component
    {
        control.Node.Get<FlowItem>()!.Grows.X = 1;
        return control;
    }

    private static Label Write(Flow flow, string name, string text, TextStyle style, Tone tone, bool wraps)
    {
        Label label = flow.Node.Text(name, text, style, Tones.AsDrawn, depth: flow.Depth);
        label.Ellipsis = true;
        flow.Adopt(label.Node.Add(new TextItem(wraps) { Grows = wraps ? Vector2.UnitX : Vector2.Zero })).Tone = tone;
        return flow.IsOverWorld ? label.Outlined() : label;
    }
}
