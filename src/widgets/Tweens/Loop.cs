namespace Widgets;

/// <summary>What a tween does at its end.</summary>
public enum Loop
{
    Once, Again, ThereAndBack
}
