namespace Widgets;

/// <summary>Where a <see cref="Bar"/> grows to.</summary>
public enum BarDirection
{
    LeftToRight, RightToLeft, BottomToTop, TopToBottom
}
