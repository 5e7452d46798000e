namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>What is shown while the player waits.</summary>
    public sealed class WaitProgressData
    {
        public string m_message = "";

        public void Init() => m_message = "";
    }
}
