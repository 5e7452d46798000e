namespace ScreenShot;

/// <summary>The buttons that lie over the picture of the device's own camera.</summary>
public sealed class ARWidgetView : Behaviour
{
    public required SSWidget Widget { get; init; }

    public required Button CharacterPlaceButton { get; init; }

    public required Button PauseEmoteButton { get; init; }

    public required Button BlinkButton { get; init; }

    public required Button ChangeSizeButton { get; init; }

    public required Button LogoPositionButton { get; init; }

    public required Label Message { get; init; }

    public required Slider Slider { get; init; }

    internal Button m_closeButton { get; init; } = null!;

    internal Button m_shutterButton { get; init; } = null!;

    public void Init() => Widget.Init();

    public void OnClickClose(Action handler) => m_closeButton.OnClick.Add(handler);

    public void OnClickShutter(Action handler) => m_shutterButton.OnClick.Add(handler);

    public void OnclickBlink(Action handler) => BlinkButton.OnClick.Add(handler);

    /// <summary>Those that must not stay switched on when the view is left.</summary>
    public List<Button> GetSwitchingButtonList() => [CharacterPlaceButton, PauseEmoteButton];
}
