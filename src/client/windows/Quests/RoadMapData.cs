namespace yxMobile;

/// <summary>The way through the quests of the story.</summary>
public sealed partial class RoadMapData;
