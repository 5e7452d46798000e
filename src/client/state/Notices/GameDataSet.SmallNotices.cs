/*
 * Reads small binary messages into fields of the data set or straight into system messages. Each
 * reader takes its values in the order they lie in the body, so the reads must not be reordered.
 * The result and event objects are created once and refilled, never replaced. NumberIn serves the
 * other notice handlers too: a missing name gives whenMissing, and a text that is no number gives
 * null.
 */
namespace yxMobile;

/// <summary>Small notices of the server: mail, the result of timed content, the running event, instructions.</summary>
public sealed partial class GameDataSet
{
    public const int INSTRUCTION_INFO_TYPE_NONE = 0, INSTRUCTION_INFO_TYPE_COMPLETE_QUEST = 1, INSTRUCTION_INFO_TYPE_PROGRESS_QUEST = 2;
    public const int INSTRUCTION_INFO_TYPE_BACK_ATTACK = 3, INSTRUCTION_INFO_TYPE_PARTY_BATTLE_START = 4;
    public const int INSTRUCTION_REPAIR_PROGRESS_MESSAGE = 5, INSTRUCTION_REPAIR_BONUS_MESSAGE = 6;

    private readonly GameResultData m_gameResultData = new();
    public readonly EventDataSet m_eventDataSet = new();

    /// <summary>Unread mail.</summary>
    private int m_miniMailRecvNum;

    public void setMiniMailRecvNum(int num) => m_miniMailRecvNum = num;

    public bool recvMiniMailFromByte(byte[] bytes, int length)
    {
        // An empty body leaves the old count in place and reports false.
        if (length < 1)
        {
            return false;
        }
        // On the emulator flag together with the ZQ platform the body is not read, and the count
        // is simply 1.
        m_miniMailRecvNum = m_emuratorFlag && BootOption.isAppPlatformTypeZQ() ? 1 : new BinaryAdapter(bytes, 0, length).readInt16();
        return true;
    }

    public GameResultData GetGameResultData() => m_gameResultData;

    public bool recvGameResultData(BinaryAdapter body)
    {
        GameResultData result = m_gameResultData;
        // Clears the shared object first, so that no number of the previous result remains where
        // this message has none.
        result.Cleanup();
        long free = body.readInt64();
        long paid = body.readInt64();
        result.m_miniKorb = new(free, paid);
        result.m_todayProofNum = body.readInt32();
        result.m_totalProofNum = body.readInt32();
        result.m_ticketType = (GameResultData.TicketType)body.readInt32();
        result.m_gainMiniKorb = body.readInt64();
        // The last two numbers are optional. Without them both stay at the 0 that Cleanup set.
        if (body.leftSize() > 0)
        {
            result.m_gainItem = body.readInt32();
            result.m_killEnemy = body.readInt32();
        }
        return true;
    }

    public void recvInstructionInfoFromByte(byte[] bytes, int length)
    {
        if (length <= 0)
        {
            return;
        }
        var body = new BinaryAdapter(bytes, 0, length);
        // The body holds the kind, the text and a string of named values, in this order. They are
        // read before the kind is examined, so a kind without a case, such as
        // INSTRUCTION_INFO_TYPE_NONE, is read and then ignored.
        int kind = body.readInt32();
        string text = body.readStringS();
        Dictionary<string, string> values = Utilzq3d.analyzeUri(body.readStringS());
        switch (kind)
        {
            case INSTRUCTION_INFO_TYPE_COMPLETE_QUEST or INSTRUCTION_INFO_TYPE_PROGRESS_QUEST or INSTRUCTION_REPAIR_PROGRESS_MESSAGE:
                addSystemMessage(text);
                break;
            case INSTRUCTION_INFO_TYPE_BACK_ATTACK:
                addSystemMessage(text, 255, 0, 0, 128);
                break;
            // Both ids must be numbers other than 0, and a missing one counts as 0. If either
            // fails, the assist data is not set and the text is not shown.
            case INSTRUCTION_INFO_TYPE_PARTY_BATTLE_START
                when NumberIn(values, "characterId") is int member and not 0 && NumberIn(values, "targetId") is int target and not 0:
                m_MainUI.setAssistData(member, OBJECT_GROUP_MONSTER, target);
                addSystemMessage(text);
                break;
        }
    }

    /// <summary>Instructions and name boards may show.</summary>
    public bool isActionInstructionDisp() => m_controlMode == CTRLMODE_NORMAL
        ? m_exclusiveLayer is null
        : m_controlMode is CTRLMODE_MENU or CTRLMODE_ITEM_WINDOW or CTRLMODE_SUCCESSION_SKILL_WINDOW or CTRLMODE_SKILLSHORTCUT_WINDOW;

    /// <returns>Null when the value is there but is no number.</returns>
    private static int? NumberIn(Dictionary<string, string> values, string name, int whenMissing = 0) =>
        !values.TryGetValue(name, out string? text) ? whenMissing : int.TryParse(text, out int number) ? number : null;
}
