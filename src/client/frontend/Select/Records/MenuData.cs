namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>An entry of a menu.</summary>
    /// <param name="param">Such as a character's id; -1 for none.</param>
    public sealed class MenuData(string name, int execId, int param)
    {
        public string m_name = name;

        /// <summary>What choosing it does.</summary>
        public int m_execId = execId;

        public int m_param = param;
    }
}
