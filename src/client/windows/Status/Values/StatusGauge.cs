namespace yxMobile;

/// <summary>A bar below its caption and its two numbers.</summary>
public sealed class StatusGauge
{
    private const int BarHeight = 16;

    private readonly Label _level, _numbers;
    private readonly Gauge _bar;
    private (int Now, int Most)? _shown;

    public StatusGauge(Flow grid, string name, string caption, Colour colour)
    {
        Flow cell = grid.Column(name, Sizes.Hair);
        Flow line = cell.Row("Line", Sizes.Small);
        line.Text("Caption", caption, tone: Tone.Second);
        _level = line.Text("Level", style: TextStyle.Button, tone: Tone.Title);
        line.Space();
        _numbers = line.Text("Numbers", style: TextStyle.Small);
        _bar = cell.Gauge("Bar", colour, BarHeight);
    }

    /// <summary>Costs nothing while the numbers stay.</summary>
    public void Show(int now, int most)
    {
        if (_shown != (now, most))
        {
            _shown = (now, most);
            _numbers.Text = $"{now:#,0} / {most:#,0}";
            _bar.Set(most > 0 ? (float)now / most : 0);
        }
    }

    /// <param name="nextExp">What is still missing to the next level.</param>
    public void ShowLevel(int level, int nowExp, int nextExp)
    {
        _level.Text = $"{level}";
        Show(nowExp, nowExp + nextExp);
    }
}
