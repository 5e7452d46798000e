namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>How the making of a character ended.</summary>
    public sealed class CharaCreateData
    {
        public const int ERROR_NOSLOT = -4;
    }
}
