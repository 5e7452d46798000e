namespace yxMobile;

/// <summary>Says at the lower right what the keys do, with the signs of the device in use. It follows when a pad comes or goes.</summary>
public sealed class KeyHintRow : Behaviour
{
    private string _shown = "";

    /// <summary>From left to right.</summary>
    public required (DisplayKeyCode Key, string Text)[] Hints { get; init; }

    protected override void Frame()
    {
        string first = KeyGlyphs.Of(Hints[0].Key);
        if (first == _shown)
        {
            return;
        }
        _shown = first;
        foreach (Node old in Node.Children)
        {
            Scene.Destroy(old);
        }
        float right = 0;
        for (int i = Hints.Length - 1; i >= 0; i--)
        {
            Node hint = Node.Add($"Hint{i}");
            int width = hint.KeyHint("Hint", KeyGlyphs.Of(Hints[i].Key), Hints[i].Text, 0, 0, overWorld: true);
            hint.LocalPosition = new(right - width, 0, 0);
            right -= width + Sizes.Wide;
        }
    }
}
