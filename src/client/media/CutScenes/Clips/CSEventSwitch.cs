namespace cutscene;

/// <summary>For events that begin or end something.</summary>
public enum CSEventSwitch
{
    ON = 0, OFF = 1
}
