/*
 * Builds the chat buttons in one row and switches them by chat type. setChatMenu works out the
 * type from the game's settings and setChatType applies it to the widgets. Each click handler
 * passes its ClickType through Report to the one OnClickCallback, so what a click leads to is
 * decided outside. The typing balloon is made here too, but stands over typingPlace and not in the
 * row.
 */
namespace yxMobile;

/// <summary>The row of chat buttons below the log. It shows those that the player may use, and reports their clicks to the main screen.</summary>
public sealed class ChatMenuController : Behaviour
{
    private readonly Flow m_menuWidget;
    private readonly Button m_fixChatWidget, m_easyFixChatWidget;

    private ChatMenuController(Flow root, Flow typingPlace)
    {
        // Comes first, because chatMenuFree and MenuButton put their parts into this row.
        m_menuWidget = root.Row("Menu", Sizes.Hair).On(Ground.Plate).Padded(LeftLogFlame.Inside, Sizes.RowGap).Wide(LeftLogFlame.Width).Holding(Pivot.Right);
        chatMenuFree = new(m_menuWidget, OnClickSwitching, OnClickFreeChat);
        m_easyFixChatWidget = MenuButton("EasyFreeChat", "glyph_chat", OnClickEasyFreeChat);
        m_fixChatWidget = MenuButton("FixChat", "glyph_message-text", OnClickFixChat);
        EmotionButton = MenuButton("Emotion", "glyph_emoticon-happy", OnClickEmotion);
        chatMenuLog = new(MenuButton("LogButton", "glyph_format-list-bulleted", OnClickLog));
        chatMenuBalloon = ChatMenuBalloon.Create(typingPlace);
        // Needs chatMenuFree and both chat buttons, so it runs after they are made.
        setChatType(ChatType.None);
        // Set on the node directly: the setter of disp would look for the panel, and Create adds
        // this object to its node only after the constructor.
        m_menuWidget.Node.Active = false;
    }

    public enum ChatType
    {
        None, Free, EasyFree, Fix
    }

    public enum ClickType
    {
        Switching, FreeChat, EasyFreeChat, FixChat, Emotion, Log
    }

    public ChatMenuFree chatMenuFree { get; }

    public ChatMenuLog chatMenuLog { get; }

    public ChatMenuBalloon chatMenuBalloon { get; }

    public ChatType chatType { get; private set; }

    public Action<ClickType>? OnClickCallback { get; set; }

    /// <summary>The chat panel comes and goes with the row.</summary>
    public bool disp
    {
        get => m_menuWidget.Node.Active;
        set
        {
            // The panel hears only of real changes; setting the same value again does nothing.
            if (disp != value)
            {
                m_menuWidget.Node.Active = value;
                Panel?.EnableChange(value);
            }
        }
    }

    internal Button EmotionButton { get; }

    /// <summary>The row shares its stop of the tab focus.</summary>
    private MainScreen_LeftLogChat? Panel => Node.GetAbove<MainScreen_LeftLogChat>();

    public void setChatMenu(bool forced)
    {
        bool easy = Options.isOperationTypeEasy();
        // Free chat is asked first, so isChatNoneMode matters only without it. The easy operation
        // type changes free chat alone: without free chat the result is None or Fix either way.
        ChatType type = Game.isEnableFreeChat() ? easy ? ChatType.EasyFree : ChatType.Free : Game.isChatNoneMode() ? ChatType.None : ChatType.Fix;
        // Forced applies the type again even when it is the same, which sets the shown state of
        // the widgets anew.
        if (forced || type != chatType)
        {
            setChatType(type);
        }
    }

    public void setChatType(ChatType type)
    {
        // A number cast to ChatType that has no name, such as 9, leaves the row and chatType as
        // they were.
        if (!Enum.IsDefined(type))
        {
            return;
        }
        chatMenuFree.disp = type == ChatType.Free;
        // Fixed phrases stay on offer beside free chat, but not in EasyFree. None hides all three
        // parts; the emotion and log buttons are not touched here.
        m_fixChatWidget.SetShown(type is ChatType.Free or ChatType.Fix);
        m_easyFixChatWidget.SetShown(type == ChatType.EasyFree);
        chatType = type;
    }

    public void OnClickSwitching() => Report(ClickType.Switching);

    public void OnClickFreeChat() => Report(ClickType.FreeChat);

    public void OnClickEasyFreeChat() => Report(ClickType.EasyFreeChat);

    public void OnClickFixChat() => Report(ClickType.FixChat);

    public void OnClickEmotion() => Report(ClickType.Emotion);

    public void OnClickLog() => Report(ClickType.Log);

    [Spare]
    public void ClearTabFocus() => Panel?.ClearTabFocus();

    /// <param name="typingPlace">The balloon with the text being typed stands over it.</param>
    internal static ChatMenuController Create(Flow into, Flow typingPlace)
    {
        Flow root = into.Column("ChatMenu");
        return root.Node.Add(new ChatMenuController(root, typingPlace));
    }

    private Button MenuButton(string name, string glyph, Action click)
    {
        Button button = LeftLogChatFlame.SmallButton(m_menuWidget, name, glyph);
        button.OnClick.Add(click);
        return button;
    }

    /// <summary>
    /// The callback is read at each click, so it can be set after Create; until then clicks do
    /// nothing.
    /// </summary>
    private void Report(ClickType type) => OnClickCallback?.Invoke(type);
}
