namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>Who shall be deleted, and what the server answered.</summary>
    public sealed class CharaDeleteData
    {
        public int m_deleteCharacterId;
        public int m_resultCode = -1;
        public string? m_message;
        public int m_deletedCharacterId;
    }
}
