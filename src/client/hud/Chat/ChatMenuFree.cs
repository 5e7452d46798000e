namespace yxMobile;

/// <summary>The face of the chat menu that shows the chat mode and who is spoken to.</summary>
public sealed partial class ChatMenuFree : Behaviour
{
    public void initialize(string iconSprite, string iconText, Colour iconTextColor, string text, int textWidth, int maxLine) => NotBuilt.Yet();

    public bool updateFreeChatTarget(string iconSprite, string iconText, Colour iconTextColor, string text, int textWidth, int maxLine) => NotBuilt.Yet<bool>();
}
