namespace Widgets;

/// <summary>A slider whose foreground is a thumb: its length tells how much of the content is seen.</summary>
public class ScrollBar : Slider
{
    /// <summary>0 to 1.</summary>
    public float ThumbSize { get; set; } = 1;
}
