/*
 * Takes its place as the exclusive layer for CTRLMODE_QUEST_WINDOW under the name "QuestWindow".
 * Each method passes straight to NotBuilt.Yet without reading its arguments, and none of them sets
 * or reads m_bOpenFlag.
 */
namespace yxMobile;

/// <summary>The quests.</summary>
public sealed partial class CQuestWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_QUEST_WINDOW, "QuestWindow")
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void recvFinishedQuestList2FromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvTrackingQuestResultFromByte(BinaryAdapter body) => NotBuilt.Yet();

    public bool m_bOpenFlag;

    public int getSelectQuestId() => NotBuilt.Yet<int>();

    public void updateQuestList(int selectedQuestId) => NotBuilt.Yet();

    public void renewQuestDetailFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvQuestCommandResult(int command, int result) => NotBuilt.Yet();
}
