namespace Widgets;

/// <summary>The bars that show and set how far it is scrolled.</summary>
public partial class ScrollView
{
    // As it was when the bars were set last: the share that was scrolled, and what it was a share of.
    private Vector2 _amount, _content, _view, _measuredClip;
    private Vector3 _measuredAt;
    private bool _setsBars;

    /// <summary>Else bars show only while there is something to scroll.</summary>
    public bool ShowBarsAlways { get; set; }

    public ScrollBar? Horizontal
    {
        get;
        set => field = Join(field, value);
    }

    public ScrollBar? Vertical
    {
        get;
        set => field = Join(field, value);
    }

    private bool IsWhereItWasMeasured => _measuredAt == Node.LocalPosition && _measuredClip == Panel.ClipOffset;

    /// <summary>Bars take their thumb's size, their value and their alpha from the content as it is now.</summary>
    public void UpdateBars()
    {
        ScrollRange range = MeasureRange();
        (_amount, _content, _view) = (range.Amount, range.Content, range.View);
        (_measuredAt, _measuredClip) = (Node.LocalPosition, Panel.ClipOffset);
        _setsBars = true;
        Show(Horizontal, _amount.X, range.View.X, range.Content.X, range.OverflowsX);
        Show(Vertical, _amount.Y, range.View.Y, range.Content.Y, range.OverflowsY);
        _setsBars = false;
    }

    /// <summary>A bar was moved: the content follows. Bars call it by themselves.</summary>
    public void BarMoved()
    {
        if (!_setsBars)
        {
            SetAmount(Horizontal.Live() ? Horizontal.Value : _amount.X, Vertical.Live() ? Vertical.Value : _amount.Y, bars: false);
        }
    }

    protected override void Started() => UpdateBars();

    private ScrollBar? Join(ScrollBar? old, ScrollBar? bar)
    {
        old?.OnChange.Remove(BarMoved);
        bar?.OnChange.Remove(BarMoved);
        bar?.OnChange.Add(BarMoved);
        return bar;
    }

    private void FollowWithBars()
    {
        if (!IsWhereItWasMeasured)
        {
            UpdateBars();
        }
    }

    private void Show(ScrollBar? bar, float amount, float view, float content, bool overflows)
    {
        if (!bar.Live())
        {
            return;
        }
        float over = Math.Max(Math.Max(-amount, amount - 1), 0) * Math.Max(content - view, 0); // pulled over, the thumb gets shorter
        bar.ThumbSize = overflows ? view / (content + over) : 1;
        bar.Value = Math.Clamp(amount, 0, 1);
        bar.Alpha = ShowBarsAlways || overflows ? 1 : 0;
    }
}
