namespace yxMobile;

/// <summary>The way through the quests, on the map of the world.</summary>
public sealed partial class CQuestRoadMapWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_3D_WORLD_MAP, "QuestRoadMapWindow")
{
    public void initialize() => NotBuilt.Yet();
}
