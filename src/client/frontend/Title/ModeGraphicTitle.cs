namespace mainMode;

/// <summary>The title.</summary>
public sealed partial class ModeGraphicTitle
{
    public void SetConnectOK() => NotBuilt.Yet();

    /// <summary>Takes the connection anew.</summary>
    public void netCleanUp() => NotBuilt.Yet();
}
