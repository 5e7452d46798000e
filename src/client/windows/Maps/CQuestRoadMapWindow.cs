namespace yxMobile;

/// <summary>The way through the quests, on the map of the world.</summary>
public sealed class CQuestRoadMapWindow() : MapLayer<QuestRoadMapControl>("QuestRoadMapWindow", QuestRoadMapControl.Path)
{
}
