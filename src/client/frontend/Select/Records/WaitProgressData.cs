namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>What is shown while the player waits.</summary>
    public sealed class WaitProgressData
    {
        /// <summary>0 to 1.</summary>
        public float m_progress;

        public string m_message = "";
        public bool m_noAccelStep;

        /// <summary>The step that the values belong to.</summary>
        public CHRSEL_MODE mode { get; set; }

        public string modeString => mode.ToString();

        public void Init() => (mode, m_progress, m_message, m_noAccelStep) = (CHRSEL_MODE.NONE, 0, "", false);
    }
}
