namespace cutscene;

/// <summary>The form of cut-scene packages that this client can play. Servers are told at the login.</summary>
public static class CSVersion
{
    public const int VERSION = 1;
}
