/*
 * Carries typed chat from the wish to type to the request to the server. startFreeChat checks the
 * current tab and raises m_requestInputKey; checkInputText, once the main game mode runs, fills in
 * the input's parameters and drops the request; resultInputText takes the finished text and passes
 * it to Send. The first and last step both call setFreeChatMode, which derives the channel from
 * the current tab anew.
 */
namespace yxMobile;

/// <summary>Typed chat. The log only sends it: the player's own line comes back from the server.</summary>
public sealed partial class CMessageWindow
{
    public const int MESSAGEWINDOW_INPUT_TEXT_ID = 256;

    /// <summary>In half-width characters.</summary>
    public const int INPUT_CHAT_TEXT_MAX = 64;

    private const string Nobody = "----";

    private int m_inputChannelId;
    private string? m_placeHolderText;

    /// <summary>An input is asked for and has not opened yet.</summary>
    public bool m_requestInputKey { get; private set; }

    /// <returns>The type itself when players speak in it, else near chat.</returns>
    public static int ChatChannelOf(int msgType) =>
        msgType is MESSAGETYPE_PUBLIC or MESSAGETYPE_PARTY or MESSAGETYPE_TELL or MESSAGETYPE_GUILD or MESSAGETYPE_CHANNEL ? msgType : MESSAGETYPE_NEAR;

    public static string makePlaceHolderString(int channel) => channel switch
    {
        MESSAGETYPE_PUBLIC => Texts.MES_INDEX_SP_36008,
        MESSAGETYPE_PARTY => Texts.MES_INDEX_SP_36009,
        MESSAGETYPE_NEAR => Texts.MES_INDEX_SP_36007,
        MESSAGETYPE_TELL => Texts.MES_INDEX_SP_36010 + (HasPartner ? $"{Game.getTellCharacterName()}({Game.getTellCharacterNameId()})" : Nobody),
        MESSAGETYPE_GUILD => Texts.MES_INDEX_SP_36011 + (HasGuild ? Game.getGuildChatGuildName() : Nobody),
        MESSAGETYPE_CHANNEL => Texts.MES_INDEX_SP_36018,
        _ => "",
    };

    /// <summary>
    /// The tab of all lines has no channel of its own, so typing there gives near chat.
    /// </summary>
    public int getCurrentChatChannelId() => ChatChannelOf(m_currentTabMsgType);

    /// <returns>False when the player cannot chat now, or types already.</returns>
    public bool startFreeChat()
    {
        // The mode is set first, so channel and placeholder follow the tab even when an open input
        // makes this false.
        bool starts = setFreeChatMode() && !Game.isImeOn();
        // A refused call leaves an earlier request standing; only clearInputRequest takes it back.
        m_requestInputKey |= starts;
        return starts;
    }

    /// <summary>Takes the channel of the input from the current tab.</summary>
    public bool setFreeChatMode()
    {
        // The && binds tighter than the ||, so either of the last two conditions is enough alone,
        // whatever m_GmSSMode says.
        bool allowed = Game.m_GmSSMode == 0 && Game.isEnableChat() && Game.isEnableFreeChat() || Game.isTokken() || Game.isEnableGMMenu;
        bool possible = allowed && m_currentTabMsgType switch
        {
            MESSAGETYPE_TELL => HasPartner,
            MESSAGETYPE_GUILD => HasGuild,
            (>= MESSAGETYPE_UNKNOWN and <= MESSAGETYPE_CHANNEL) or MESSAGETYPE_ALL => true,
            _ => false,
        };
        // When refused, the channel becomes unknown, so an old one cannot stay behind.
        m_inputChannelId = possible ? getCurrentChatChannelId() : MESSAGETYPE_UNKNOWN;
        m_placeHolderText = makePlaceHolderString(m_inputChannelId);
        return possible;
    }

    public void clearInputRequest() => (m_requestInputKey, m_inputChannelId, m_placeHolderText) = (false, MESSAGETYPE_UNKNOWN, null);

    public bool checkInputText(ImeParam imeParam)
    {
        if (!m_requestInputKey || Game.m_nowGameMode != GameDataSet.GAMEMODE.MAIN)
        {
            return false;
        }
        imeParam.initParam(MESSAGEWINDOW_INPUT_TEXT_ID, m_inputChannelId, INPUT_CHAT_TEXT_MAX, isCheckMaxLengthTypeHankaku: true,
            ImeParam.DISPLAY_MODE_ANY, ImeParam.INPUT_MODE_DEFAULT, initText: null, m_placeHolderText,
            multiLine: !Util.isNativeDevicePlayer(), forceSubmit: true);
        // Must come after initParam, which reads the channel and placeholder that this wipes;
        // without it the next check would ask for the input again.
        clearInputRequest();
        return true;
    }

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (id != MESSAGEWINDOW_INPUT_TEXT_ID || !result || string.IsNullOrEmpty(text))
        {
            return;
        }
        Game.m_MainUI.setChatMode();
        // Needed again because checkInputText wiped the channel. A tab, partner or guild changed
        // while typing therefore decides where the text goes, not the one at opening.
        if (setFreeChatMode())
        {
            Send(m_inputChannelId, text);
            return;
        }
        string notSent = m_currentTabMsgType switch
        {
            MESSAGETYPE_GUILD => Texts.MES_INDEX_SP_36016,
            MESSAGETYPE_TELL => Texts.MES_INDEX_SP_36015,
            _ => Texts.MES_INDEX_SP_36017,
        };
        // Puts the typed text into the notice, so the player still sees what was not sent.
        Game.addSystemMessage(notSent.Replace("<TEXT>", text), 255, 0, 0, 255);
    }

    private static bool HasPartner => Game.getTellCharacterId() >= 1;

    private static bool HasGuild => Game.getGuildChatGuildId().Length > 0;

    private static void Send(int channel, string text)
    {
        switch (channel)
        {
            case MESSAGETYPE_TELL:
                Requests.clientTellChatMessageRequest(channel, text, Game.getTellCharacterId(), Game.getTellCharacterName(), Game.getTellCharacterNameId());
                break;
            case MESSAGETYPE_GUILD:
                Requests.clientGuildChatMessageRequest(channel, text, Game.getGuildChatGuildId(), Game.getGuildChatGuildName());
                break;
            case MESSAGETYPE_CHANNEL:
                Requests.clientChannelChatMessageRequest(channel, text);
                break;
            // Near, public and party lines need no addressee beyond the channel.
            default:
                Requests.clientChatMessageRequest(channel, text);
                break;
        }
    }
}
