/*
 * Shows the chat line that a character's record carries, as a balloon and, where wanted, in the
 * message window. TakeChatLog compares each newer record with the copy kept in the character and
 * passes on only a changed line, whereas createStageObject copies the first one itself and calls
 * ShowChatLog directly. LineOf builds the one ChatLine that both outlets get.
 */
namespace yxMobile;

/// <summary>Each record brings the character's last line, so that a player who comes later still sees it.</summary>
public sealed partial class DrawObjectManager
{
    private const int ReadyMadeLine = 1;

    private void TakeChatLog(DrawObjectManagerObject dobj, RenewObject record)
    {
        // Records repeat the last line, so without this test each image would send it to the
        // balloons again.
        if (dobj.m_chatLogId != record.m_chatLogId || dobj.m_chatLogMsgType != record.m_chatLogMsgType || dobj.m_chatLogTime != record.m_chatLogTime)
        {
            dobj.CopyChatLogFrom(record);
            ShowChatLog(dobj);
        }
    }

    private void ShowChatLog(DrawObjectManagerObject dobj)
    {
        if (dobj.m_chatLogBalloonType == CBalloonManager.BALLOONTYPE_NONE || dobj.m_chatLogMsgType == 0)
        {
            return;
        }
        ChatLine line = LineOf(dobj);
        int subColor = Utilzq3d.ABGR2ARGB(dobj.m_chatLogSubColor);
        bool shown = Balloons.addBalloon(line, checkTime: true, dobj.m_characterGroupId, subColor, dobj.m_chatLogShowSec, dobj.m_chatLogPos, dobj.m_chatLogRange);
        // A line whose balloon was refused stays out of the window too, and existsMessage keeps
        // out one that the window already holds.
        if (shown && line.TargetDispMode != CMessageWindow.TARGETDISP_NONE &&
            !Game.m_MessageWindow.existsMessage(line.MsgType, line.TellCharacterId, line.GuildId, line.LogId, line.ChatTime, line.TalksCharacterId))
        {
            Game.addMessage(line);
        }
    }

    private ChatLine LineOf(DrawObjectManagerObject dobj)
    {
        string text = dobj.m_chatLogDataType == ReadyMadeLine
            ? Game.m_FixedChatListWindow.getFixedChatMsg(dobj.m_chatLogMsgId, dobj.m_chatLogMsg) : dobj.m_chatLogMsg;
        int colour = dobj.m_chatLogColor;
        // A tell names the player as receiver and the speaker as partner; with other types both
        // ids are 0.
        bool tell = dobj.m_chatLogMsgType == CMessageWindow.MESSAGETYPE_TELL;
        // The colour is taken apart from its lowest byte up: 0x804020 gives 32, 64 and 128.
        return new(dobj.m_chatLogMsgType, dobj.m_chatLogMsgCat, dobj.m_chatLogTargetDispMode, text, colour & 255, (colour >> 8) & 255, (colour >> 16) & 255)
        {
            TalksCharacterId = dobj.m_characterId,
            Name = dobj.m_name,
            NameId = dobj.m_nameId,
            ToCharacterId = tell ? Game.m_myCharacterId : 0,
            TellCharacterId = tell ? dobj.m_characterId : 0,
            GuildId = dobj.m_chatLogGuildId,
            GroupName = dobj.m_chatLogGuildName,
            ChatTime = dobj.m_chatLogTime,
            LogId = dobj.m_chatLogId,
            BalloonType = dobj.m_chatLogBalloonType,
            TalksCarrierType = dobj.m_clType,
            TalksPlatformAccountId = dobj.m_platformAccountId,
            TalksPlatformViewId = dobj.m_platformViewId,
        };
    }
}
