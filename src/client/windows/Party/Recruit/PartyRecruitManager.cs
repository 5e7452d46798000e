namespace orvParty;

/// <summary>Keeps the parties that look for members.</summary>
public sealed partial class PartyRecruitManager
{
    public void cleanup() => NotBuilt.Yet();

    /// <summary>Another character plays.</summary>
    public void characterCleanup() => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
