namespace gameMainParts;

/// <summary>The numbers of healing.</summary>
public sealed partial class CPlayerHealEffect
{
    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
