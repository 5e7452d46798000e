namespace yxMobile;

/// <summary>Keeps the scroll position of a frame of filters, and its scroll bar in step with it.</summary>
[Spare]
public sealed class FilterFrame : Behaviour, ITouched
{
    private float mScroll;

    public Bar? ScrollBar { get; init; }

    /// <summary>False freezes the position.</summary>
    public bool isValid { get; set; } = true;

    /// <summary>0 to 1.</summary>
    public float scrollValue
    {
        get => mScroll;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (!isValid || value == mScroll)
            {
                return;
            }
            if (ScrollBar is null)
            {
                mScroll = value;
            }
            else
            {
                ScrollBar.Value = value;
            }
        }
    }

    public void OnScroll(float delta) => scrollValue = 0;

    protected override void Started() => ScrollBar?.OnChange.Add(this, () => mScroll = ScrollBar.Value);
}
