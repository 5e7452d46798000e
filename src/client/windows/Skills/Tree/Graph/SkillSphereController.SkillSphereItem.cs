namespace yxMobile;

public sealed partial class SkillSphereController
{
    /// <summary>How a node that is not learned yet looks.</summary>
    public enum IconLearnStatus
    {
        Disable, DisableButConnected, Enable
    }

    /// <summary>What the screen keeps for each skill of the tree.</summary>
    public sealed class SkillSphereItem
    {
        /// <summary>It is learned.</summary>
        public bool m_isEnable;

        /// <summary>0 for the middle; -1 for a skill that lies in the middle itself.</summary>
        public int m_parentSkillID;

        /// <summary>Ring and place on it.</summary>
        public Vector2 m_spherePos;

        public ConnectLineWidgets? m_connectLineWidget;
        public bool m_isConnectLine;

        /// <summary>Null for a skill that lies in the middle.</summary>
        public SkillItem? m_skillItem;
    }
}
