namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>What the player is told after a request to delete or to play a character.</summary>
    public sealed class ResultData
    {
        /// <summary>Below 0 for a refusal.</summary>
        public int m_resultCode = -1;
        public string m_message = "";
    }
}
