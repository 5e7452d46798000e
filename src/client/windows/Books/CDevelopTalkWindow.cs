namespace yxMobile;

/// <summary>News from the makers, told by a person.</summary>
public sealed partial class CDevelopTalkWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DEVELOP_TALK_WINDOW, "DevelopTalkWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
