namespace yxMobile;

/// <summary>A line with a value as it was and as it is.</summary>
internal sealed class BeforeAfter
{
    private readonly string _unit;
    private readonly Label _before, _after;
    private (int Before, int After)? _shown;

    /// <param name="unit">In front of both values.</param>
    public BeforeAfter(Flow lines, string caption, string unit = "")
    {
        _unit = unit;
        Flow line = lines.Row(caption, Sizes.Small);
        line.Text("Caption", caption, tone: Tone.Second).Grow();
        _before = line.Text("Before");
        line.Glyph("Arrow", "glyph_arrow-right", Tone.Second, size: 20);
        _after = line.Text("After", style: TextStyle.Strong with { Weight = 900 });
    }

    /// <summary>Costs nothing when nothing has changed.</summary>
    public void Show(int before, int after)
    {
        if (_shown == (before, after))
        {
            return;
        }

        _shown = (before, after);
        _before.Text = $"{_unit}{before}";
        _after.Text = $"{_unit}{after}";
        _after.Toned(after > before ? Tone.Good : after < before ? Tone.Bad : Tone.Main);
    }
}
