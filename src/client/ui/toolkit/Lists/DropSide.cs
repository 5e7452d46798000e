namespace yxMobile;

/// <summary>Where a <see cref="ZQUIPopupList"/> opens.</summary>
public enum DropSide
{
    /// <summary>Where there is more room.</summary>
    Automatic,
    Above, Below
}
