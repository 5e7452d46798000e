namespace gameMainParts;

/// <summary>Dust and sound of footsteps.</summary>
public static partial class StompSmoke
{
    public static bool ms_isEnableAllStompSound = true;
}
