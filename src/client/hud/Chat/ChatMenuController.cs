namespace yxMobile;

/// <summary>The row of chat buttons on the main screen.</summary>
public sealed partial class ChatMenuController : Behaviour
{
    public void OnClickFreeChat() => NotBuilt.Yet();

    public void OnClickFixChat() => NotBuilt.Yet();
}
