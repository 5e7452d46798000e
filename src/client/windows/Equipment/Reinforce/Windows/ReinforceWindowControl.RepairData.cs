namespace yxMobile;

public sealed partial class ReinforceWindowControl
{
    /// <summary>An entry of the lists at the forge and of the repair shop: an item, and how much of it is chosen.</summary>
    public sealed class RepairData(ItemDataSet item)
    {
        private const float InfoTime = 1.5f;

        public readonly ItemDataSet m_itemDataSet = item;

        /// <summary>How many can be chosen, and how many are.</summary>
        public int m_numMax, m_useNum;

        public enum Type
        {
            NormalItem, DressUpItem, SilverHammer, GoldenHammer, SupportItem
        }

        /// <summary>Stands on the entry for a moment.</summary>
        public string? m_infoMsg { get; private set; }

        /// <summary>Seconds since the message came.</summary>
        public float m_infoTimer { get; private set; }

        [Spare]
        public void setInfo(string msg) => (m_infoMsg, m_infoTimer) = (msg, 0);

        /// <summary>Each frame, by lists that show messages.</summary>
        [Spare]
        public void update()
        {
            if (m_infoMsg is not null && (m_infoTimer += FrameTime.Delta) > InfoTime)
            {
                m_infoMsg = null;
            }
        }
    }
}
