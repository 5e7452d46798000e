/*
 * Keeps two settings of the button row, disp and the click callback, as plain stored values; the
 * other members go through NotBuilt.Yet.
 */
namespace yxMobile;

/// <summary>The row of chat buttons on the main screen.</summary>
public sealed partial class ChatMenuController : Behaviour
{
    public void OnClickFreeChat() => NotBuilt.Yet();

    public void OnClickFixChat() => NotBuilt.Yet();

    /// <summary>Builds it into <see cref="MainScreen.ChatPlace"/>.</summary>
    public static ChatMenuController? Create(MainScreen screen) => NotBuilt.Yet<ChatMenuController?>();

    public bool disp { get; set; }

    /// <summary>
    /// Null until somebody sets it, so test it before calling.
    /// </summary>
    public Action<ClickType>? OnClickCallback { get; set; }

    public ChatMenuFree chatMenuFree => NotBuilt.Yet<ChatMenuFree>();

    public void setChatMenu(bool forced) => NotBuilt.Yet();

    public void setBalloonColor(int color) => NotBuilt.Yet();

    /// <summary>
    /// Numbered from 0 in this order; inserting a value shifts those after it.
    /// </summary>
    public enum ClickType
    {
        Switching, FreeChat, EasyFreeChat, FixChat, Emotion, Log
    }
}
