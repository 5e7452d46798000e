namespace yxMobile;

/// <summary>Who hears the player.</summary>
public sealed partial class CChatModeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CHAT_MODE_WINDOW, "ChatModeWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
