namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>How the making of a character ended.</summary>
    public sealed class CharaCreateData
    {
        public const int ERROR_NOSLOT = -4;

        public int m_resultCode = -1;
        public string? m_message;
        public int m_createdCharacterId;
    }
}
