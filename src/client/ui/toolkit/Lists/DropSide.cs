namespace yxMobile;

/// <summary>Where a <see cref="ZQUIPopupList"/> opens.</summary>
public enum DropSide
{
    /// <summary>Above from the lower half of the screen, else below.</summary>
    Automatic,
    Above, Below
}
