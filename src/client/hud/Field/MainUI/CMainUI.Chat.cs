/*
 * Decides where chat goes and keeps the chat menu's button in line with it. BindChatMenu connects
 * the menu, whose clicks arrive in OnClickChatMenu and change m_chatMode, start typing or open a
 * window. setFreeChat redraws the face from the mode, the whisper partner, the guild and the
 * layout, and remembers these in _faceOf so that an unforced call without a change costs little.
 * Before typing starts, FindListeners checks that the mode has someone to reach, and setChatMode
 * moves the log to the matching tab.
 */
namespace gameMainParts;

/// <summary>The chat mode, and the face of the chat menu that shows it.</summary>
public sealed partial class CMainUI
{
    /// <summary>
    /// The values are indices into s_chatFaces and also the order in which the switch button steps,
    /// so a new mode needs its face at the same position and a higher CHAT_MODE_MAX.
    /// </summary>
    public const int CHAT_MODE_NEAR = 0, CHAT_MODE_PARTY = 1, CHAT_MODE_PUBLIC = 2, CHAT_MODE_TELL = 3, CHAT_MODE_GUILD = 4, CHAT_MODE_CHANNEL = 5;
    public const int CHAT_MODE_MAX = 6;

    private const string NoTarget = "----";

    /// <summary>By chat mode.</summary>
    private static readonly ChatFace[] s_chatFaces =
    [
        new(CMessageWindow.MESSAGETYPE_NEAR, "CHAT_BTN_FRAME_NEAR", 2219, Tones.Chat.OnPaper.Near),
        new(CMessageWindow.MESSAGETYPE_PARTY, "CHAT_BTN_FRAME_PARTY", 2221, Tones.Chat.OnPaper.Party),
        new(CMessageWindow.MESSAGETYPE_PUBLIC, "CHAT_BTN_FRAME_PUBLIC", 2220, Tones.Chat.OnPaper.Public),
        new(CMessageWindow.MESSAGETYPE_TELL, "CHAT_BTN_FRAME_TELL", 2222, Tones.Chat.OnPaper.Tell),
        new(CMessageWindow.MESSAGETYPE_GUILD, "CHAT_BTN_FRAME_GUILD", 2223, Tones.Chat.OnPaper.Guild),
        new(CMessageWindow.MESSAGETYPE_CHANNEL, "CHAT_BTN_FRAME__CHANNEL", 2224, Tones.Chat.OnPaper.Channel),
    ];

    /// <summary>Where typed and fixed phrases go. It lasts from zone to zone.</summary>
    public int m_chatMode;

    private ChatMenuController? m_chatMenuController;

    /// <summary>What the face was last made of: its text is fitted anew only when that changes.</summary>
    private (int Mode, bool Compact, int TellId, string Tell, string TellNameId, string Guild) _faceOf;

    /// <summary>
    /// A running guide hides the chat button, except in the GachaJewel mode or with the run order
    /// Always.
    /// </summary>
    private static bool GuidanceHidesChat => Game.m_gameMenu.m_menuNavi is { enable: true, m_mode: not MenuNavi.Mode.GachaJewel } navi
        && navi.getRunOrder() != MenuNavi.RunOrder.Always;

    private static bool HasTellPartner => Game.getTellCharacterId() >= 1;

    /// <summary>
    /// A mode outside 1 to 5 gets the near face, so a bad value cannot index past the table.
    /// </summary>
    private ChatFace Face => s_chatFaces[m_chatMode is > 0 and < CHAT_MODE_MAX ? m_chatMode : CHAT_MODE_NEAR];

    /// <returns>The text as the face has room for it, and the width that it is shown at.</returns>
    public static (string Text, int Width) FitChatTarget(string text, bool compact)
    {
        const int FontSize = 20, Widest = 160, WidestCompact = 140, Unscaled = 120, Narrowest = 50;
        const float LeastScale = 0.8f;
        // Text wider than 160 loses characters from its end until it fits 160, or 140 when
        // compact. The two dots come on top of that, so the result can be a little wider than the
        // limit.
        if (drawLib.Font.getBBoxWidth(text, FontSize) > Widest)
        {
            int length = text.Length - 1;
            while (drawLib.Font.getBBoxWidth(text[..length], FontSize) > (compact ? WidestCompact : Widest))
            {
                length--;
            }
            text = text[..length] + "..";
        }
        int width = drawLib.Font.getBBoxWidth(text, FontSize);
        if (width > Unscaled)
        {
            // Widths from 120 to 150 are squeezed to about 120. Beyond that the scale stops at
            // 0.8, so 160 is shown at 128.
            width = (int)(width * Math.Max((float)Unscaled / width, LeastScale));
        }
        // The compact face has a fixed width of 50, whatever was measured.
        return (text, compact ? Narrowest : Math.Max(width, Narrowest));
    }

    public bool isChatModeIconEnable() => m_chatMenuController.Live() && m_chatMenuController.disp;

    public void freeChatIconEnable(bool flag)
    {
        bool wanted = flag && !Game.isTutorialCoreTime() && !GuidanceHidesChat;
        // Acts only when the visibility changes, so repeated calls with the same flag do not
        // rebuild the face.
        if (m_chatMenuController.Live() && m_chatMenuController.disp != wanted)
        {
            m_chatMenuController.disp = wanted;
            m_chatMenuController.setChatMenu(forced: false);
            setFreeChat(forced: true);
        }
        // This follows the flag itself, not the wanted state, so neither the tutorial nor a guide
        // affects it.
        MainScreen.Instance?.ImeButtonEnable(flag);
        if (!flag && GameMain.HasInstance && GameMain.getInstance().isImeOn())
        {
            GameMain.getInstance().imeClose();
        }
    }

    public void OnClickChatMenu(ChatMenuController.ClickType type)
    {
        m_mkeyInp?.oneCheckKey(DisplayKeyCode.KEY_SELECT); // the key that clicked must not act in the field too
        switch (type)
        {
            // While the keyboard is open no case matches, so the mode cannot change under a text
            // being typed.
            case ChatMenuController.ClickType.Switching when !Game.isImeOn():
                int before = m_chatMode;
                // Steps 0, 1, 2, 3, 4, 5 and back to 0. A value out of range also goes to 0.
                m_chatMode = before is >= 0 and < CHAT_MODE_CHANNEL ? before + 1 : CHAT_MODE_NEAR;
                setFreeChat(forced: true);
                Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.CHAT_MODE_CHANGE, m_chatMode, before, 0, "ChatModeChange");
                break;
            case ChatMenuController.ClickType.FreeChat:
                startFreeChatInput();
                break;
            case ChatMenuController.ClickType.EasyFreeChat:
                Game.openChatModeWindow();
                break;
            // Fixed phrases are checked against the message window's current type, not against the
            // chat mode.
            case ChatMenuController.ClickType.FixChat when FindListeners(Game.m_MessageUI.m_currentMsgType):
                Game.openFixedChatListWindow(dispBackBtn: false);
                break;
        }
    }

    public void startFreeChatInput()
    {
        // Logged before the check, so a start that is refused counts too.
        Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.CHAT_START, m_chatMode, 0, 0, "ChatStart");
        if (FindListeners(Face.MessageType))
        {
            setChatMode();
            Game.m_MessageWindow.startFreeChat();
        }
    }

    /// <summary>Moves the chat log to the tab of the chat mode.</summary>
    public void setChatMode()
    {
        CMessageWindow log = Game.m_MessageWindow;
        int before = log.getCurrentTabId();
        // Near chat can be read in the tab for all messages as well, so a player in either tab is
        // not moved.
        if (m_chatMode == CHAT_MODE_NEAR && before is CMessageWindow.MESSAGETYPE_ALL or CMessageWindow.MESSAGETYPE_NEAR)
        {
            return;
        }
        log.setCurrentTabFromChannel(Face.MessageType);
        // A whisper refreshes the list even if its tab was already open; the other modes do so
        // only after a change of tab.
        if (log.getCurrentTabId() != before || m_chatMode == CHAT_MODE_TELL)
        {
            MainScreen.Instance?.CenterMessage?.ChangeFilterList(Face.MessageType);
            Game.m_MessageUI.updateList();
        }
    }

    /// <summary>
    /// Only the balloon takes the new colour here. The face follows with the next setFreeChat,
    /// which finds the mode different from the one in _faceOf.
    /// </summary>
    public void setChatMode(int chatMode)
    {
        m_chatMode = chatMode;
        m_chatMenuController?.chatMenuBalloon.balloonColor = getBalloonColor();
    }

    /// <returns>0xAARRGGBB.</returns>
    public int getBalloonColor() => m_chatMode switch
    {
        CHAT_MODE_NEAR => Game.m_chatColours.Near,
        CHAT_MODE_PARTY => Game.m_chatColours.Party,
        CHAT_MODE_PUBLIC => Game.m_chatColours.Public,
        CHAT_MODE_TELL => Game.m_chatColours.Tell,
        CHAT_MODE_GUILD => Game.m_chatColours.Guild,
        CHAT_MODE_CHANNEL => Game.m_chatColours.Channel,
        _ => 0,
    };

    /// <returns>False when nobody would hear it. A whisper without a partner opens the friend list to choose one; without a guild the player is told.</returns>
    private static bool FindListeners(int messageType)
    {
        if (messageType == CMessageWindow.MESSAGETYPE_TELL && !HasTellPartner)
        {
            Game.openFriendListWindow(backBtn: false);
            return false;
        }
        if (messageType == CMessageWindow.MESSAGETYPE_GUILD && Game.getGuildChatGuildId().Length == 0)
        {
            SimplePopInfo.TellRefusal(Texts.CHAT_NO_GUILD, dispTime: 3); // who types already looks at the keys
            return false;
        }
        return true;
    }

    private void BindChatMenu()
    {
        m_chatMenuController = Game.m_gameMenu.m_chatMenuControl;
        if (m_chatMenuController is not null)
        {
            // Starts hidden, so the first freeChatIconEnable that wants the button sees a change
            // and shows it. The controller must be set before setFreeChat, which returns early
            // without one.
            m_chatMenuController.disp = false;
            setFreeChat(forced: true);
            m_chatMenuController.OnClickCallback = OnClickChatMenu;
        }
    }

    private void setFreeChat(bool forced)
    {
        bool compact = ResolutionSetting.RotateScreenNormal() || Game.isBattleMode();
        var faceOf = (m_chatMode, compact, Game.getTellCharacterId(), Game.getTellCharacterName(), Game.getTellCharacterNameId(), Game.getGuildChatGuildName());
        if (!m_chatMenuController.Live() || !forced && faceOf == _faceOf)
        {
            return;
        }
        // Must be stored before ChatTarget is called, because that reads the partner and the guild
        // from _faceOf.
        _faceOf = faceOf;
        (string text, int width) = FitChatTarget(ChatTarget(), compact);
        (string label, int maxLine) = (Util.getGameMessage(Face.LabelMessage), compact ? 0 : 1);
        // A forced call sets the face up from scratch. An unforced one updates it, and leaves the
        // menu and the balloon alone if the update returns false.
        if (forced)
        {
            m_chatMenuController.chatMenuFree.initialize(Face.Sprite, label, Face.LabelColour, text, width, maxLine);
        }
        else if (!m_chatMenuController.chatMenuFree.updateFreeChatTarget(Face.Sprite, label, Face.LabelColour, text, width, maxLine))
        {
            return;
        }
        m_chatMenuController.setChatMenu(forced: true);
        m_chatMenuController.chatMenuBalloon.balloonColor = getBalloonColor();
    }

    /// <summary>
    /// The arms are tried in order: a whisper to Ann with the name id 42 gives "Ann(42)". A whisper
    /// or guild mode whose name is null or empty falls to the dashes, and the other modes show the
    /// general field text.
    /// </summary>
    private string ChatTarget() => _faceOf switch
    {
        { Mode: CHAT_MODE_TELL, TellId: >= 0, Tell.Length: > 0 } => $"{_faceOf.Tell}({_faceOf.TellNameId})",
        { Mode: CHAT_MODE_GUILD, Guild.Length: > 0 } => _faceOf.Guild,
        { Mode: CHAT_MODE_TELL or CHAT_MODE_GUILD } => NoTarget,
        _ => Texts.CHAT_FIELD,
    };

    private sealed record ChatFace(int MessageType, string Sprite, int LabelMessage, Colour LabelColour);
}
