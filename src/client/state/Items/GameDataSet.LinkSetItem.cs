namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>What does not show.</summary>
    public enum AppearanceOffMode
    {
        NONE, ALL_OFF, DR_OFF
    }

    /// <summary>What a set of clothes puts into one slot.</summary>
    public sealed class LinkSetItem
    {
        public int m_linkSetId;

        /// <summary>Slot 1 to 10.</summary>
        public int m_equipIndex;

        // 0 for none.
        public long m_mainItemId, m_appearanceItemId;
        public AppearanceOffMode m_appearanceOffMode;
        public int m_specialSkillId;
        public readonly List<long> m_subItemList = [];
    }
}
