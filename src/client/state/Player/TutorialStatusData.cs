namespace yxMobile;

/// <summary>What the character has learned.</summary>
public sealed partial class TutorialStatusData
{
    public void clear() => NotBuilt.Yet();
}
