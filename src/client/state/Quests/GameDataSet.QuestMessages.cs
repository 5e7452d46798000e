/*
 * Decodes server messages about help from other players and about collected things into fields of
 * the shared GameDataSet. Both decoders wrap the first length bytes in a BinaryAdapter and read
 * value after value, so the order of the reads is the message layout. They differ in what they do
 * with the result: the support message replaces the values held before, while the collect message
 * adds to running counts.
 */
namespace yxMobile;

/// <summary>What the server tells of quests, books and notices.</summary>
public sealed partial class GameDataSet
{
    public void openAdventureNoteQuestDetailsFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvQuestCommandResultFromByte(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>Others have helped the player.</summary>
    public void recvSupportDataFromByte(byte[] bytes, int length)
    {
        // An empty message leaves the earlier support values as they were. Otherwise five values
        // are read in this order: money, count and buff name, then user name and user count. Tuple
        // elements are evaluated from left to right, so moving one changes which bytes it gets.
        if (length > 0)
        {
            var body = new BinaryAdapter(bytes, 0, length);
            (m_supportMoney, m_supportedCount, m_supportBuffName) = (body.readInt64(), body.readInt32(), body.readString8S());
            (m_supportedUserName, m_supportedUserCount) = (body.readString8S(), body.readInt32());
        }
    }

    /// <summary>More was collected.</summary>
    public void recvUpdateCollectDataFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        // The message carries increases, not totals, with items before monsters. With counts of 10
        // and 4, a message of 3 and 0 leaves 13 and 4, so handling the same message twice would
        // count it twice.
        m_updateCollectCount_Item += body.readInt16();
        m_updateCollectCount_Monster += body.readInt16();
    }

    public void renewAdventureNoteQuestResultFromByte4(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewBookListFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewBookPageListFromByte2(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewMissionActiveVariableDataFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewQuestDetailFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewQuestListFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewTrackingQuestNaviPath(byte[] bytes, int length) => NotBuilt.Yet();

    /// <param name="values">What the notice is filled with.</param>
    public void recvNoticeEventNotify(int eventId, long param, Dictionary<string, string> values, string extra) => NotBuilt.Yet();

    /// <summary>Something happens for the first time.</summary>
    public void recvFirstNoticeEventNotify(int eventId, Dictionary<string, string> values, string extra) => NotBuilt.Yet();

    /// <param name="lines">Null when there is nothing to tell.</param>
    public void setQuestProgressInfo(int questId, string[]? lines, string mapName, int type) => NotBuilt.Yet();

    public bool isMissionActiveVariableData_Int(int type, int index) => NotBuilt.Yet<bool>();

    public bool isMissionActiveVariableData_Str(int type, int index) => NotBuilt.Yet<bool>();

    public string getMissionActiveVariableData_Str(int type, int index) => NotBuilt.Yet<string>();
}
