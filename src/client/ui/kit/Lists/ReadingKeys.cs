namespace Kit;

/// <summary>The keyboard scrolls a long text of the top window: Page Up and Page Down always, the arrows where they lead to no other control.</summary>
public sealed class ReadingKeys : Behaviour
{
    /// <summary>Units in a second.</summary>
    private const float ArrowSpeed = 540;

    /// <summary>Of the part that is seen: the last lines stay as a help for the eye.</summary>
    private const float PageShare = 0.8f;

    public required ScrollView View { get; init; }

    protected override void Frame()
    {
        int pages = (RawInput.KeyDown(KeyCode.PageDown) ? 1 : 0) - (RawInput.KeyDown(KeyCode.PageUp) ? 1 : 0);
        int arrows = (RawInput.Key(KeyCode.Down) ? 1 : 0) - (RawInput.Key(KeyCode.Up) ? 1 : 0);
        if ((pages == 0 && arrows == 0) || EventCamera.InputSelected || !Node.Get<ListFocus>()!.CheckFocus() || !View.OverflowsY)
        {
            return;
        }
        bool arrowsAreFree = EventCamera.NavTarget?.Get<ZQUIKeyNavigation>() is { } at && at.GetUp() is null && at.GetDown() is null;
        View.Move(new(0, pages * PageShare * View.Panel.ViewSize.Y + (arrowsAreFree ? arrows * ArrowSpeed * FrameTime.RealDelta : 0), 0));
        View.KeepWithin(instant: true);
        View.UpdateBars();
    }
}
