namespace yxMobile;

/// <summary>Keys and the pad's guide on the screens that choose and make characters.</summary>
internal static class ScreenKeys
{
    /// <summary>Here the guide lies at the lower edge, below the buttons.</summary>
    private const int GuideHeight = 7;

    private static JoyConInformation? Guide => Game.joyconInfo;

    /// <summary>The keys count while the node is active and the screen has the focus.</summary>
    public static void OnKey(this Node node, BaseFrameBehaviour screen, Action action, params ReadOnlySpan<DisplayKeyCode> keys)
    {
        foreach (DisplayKeyCode key in keys)
        {
            node.Add(new DisplayKeyToOnClick { m_displayKeyCode = key, m_focusCheck = screen, m_onClickEvent = action });
        }
    }

    /// <param name="set">Null leaves the guide as it is.</param>
    public static void ShowGuide(JoyConInformationDataSet? set)
    {
        if (set is not null && Guide is { } guide)
        {
            guide.PlaceAt(GuideHeight);
            guide.SetJoyConInformation(set, show: true);
        }
    }

    public static void HideGuide(string group) => Guide?.Hide(group);

    /// <summary>The screen goes.</summary>
    public static void EndGuide(string group)
    {
        HideGuide(group);
        Guide?.PlaceAt();
    }
}
