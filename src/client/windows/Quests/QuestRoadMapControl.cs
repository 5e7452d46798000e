namespace yxMobile;

/// <summary>The view of the quests' road map.</summary>
public sealed partial class QuestRoadMapControl : BaseFrameBehaviour, IMapView
{
    public const string Path = "QuestRoadMap/QuestRoadMapWindow";

    public bool IsClose => NotBuilt.Yet<bool>();

    public void RestoreCameraMask() => NotBuilt.Yet();

    public void Close() => NotBuilt.Yet();
}
