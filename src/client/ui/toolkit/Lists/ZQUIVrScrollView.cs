namespace yxMobile;

/// <summary>The scroll view of a <see cref="ZQUIVrWrapContent"/>.</summary>
public class ZQUIVrScrollView : ScrollView
{
    /// <summary>Drags do nothing, as for content that fits.</summary>
    public bool disableDragMove;

    public override bool ShouldMove => !disableDragMove && base.ShouldMove;

    /// <summary>Bars are seen while there is something to scroll.</summary>
    [Spare]
    public void CheckScrollbars()
    {
        Show(Horizontal, OverflowsX);
        Show(Vertical, OverflowsY);
    }

    /// <param name="show">Thumbs take their size and place from the content as it is now.</param>
    [Spare]
    public void ResetScrollbars(bool show)
    {
        CheckScrollbars();
        if (show)
        {
            UpdateBars();
        }
    }

    [Spare]
    private void Show(ScrollBar? bar, bool overflows)
    {
        if (bar.Live())
        {
            bar.Alpha = ShowBarsAlways || overflows ? 1 : 0;
        }
    }
}
