namespace yxMobile;

/// <summary>The way through the quests, on the map of the world.</summary>
public sealed class CQuestRoadMapWindow() : MapLayer<QuestRoadMapControl>("QuestRoadMapWindow", QuestRoadMapControl.Path)
{
    public QuestRoadMapControl? GetQuestRoadMapControl() => View;

    protected override QuestRoadMapControl? Open(int param) =>
        Template.Find(QuestRoadMapControl.Path) is null ? NotBuilt.Yet<QuestRoadMapControl?>() : base.Open(param);
}
