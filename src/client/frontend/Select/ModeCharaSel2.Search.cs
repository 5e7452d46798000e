namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>What others find when they search for a character.</summary>
    public enum SearchInfoStatus
    {
        None, Update
    }
}
