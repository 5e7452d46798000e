namespace zq3d;

/// <summary>Watches whether a call of the game's side still comes in every frame.</summary>
public sealed class CallWathcer(string name)
{
    public readonly string name = name;
    public State state;

    /// <summary>The call came since the registry's last update.</summary>
    public bool called;

    public enum State
    {
        None, FirstCall, Call, NoCall
    }
}
