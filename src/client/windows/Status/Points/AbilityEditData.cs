namespace yxMobile;

public sealed partial class StatAllocationControl
{
    /// <summary>One of the six basic values while it is edited.</summary>
    public sealed class AbilityEditData
    {
        public int m_statusId;

        /// <summary>Its corner of the chart.</summary>
        public int m_nodeId;

        /// <summary>As the status has it: ten for each point.</summary>
        public int m_point;

        /// <summary>Points that the server has.</summary>
        public int m_allocated;

        /// <summary>Points of this edit, not sent yet.</summary>
        public int m_add_edit;

        /// <summary>The weight of the recommendation.</summary>
        public int m_better;

        // Of the recommendation: what is still missing, what it should be at this level, and what the value gets
        public int m_better_differences, m_better_level, m_better_edit;

        public int getDispBase() => m_point;

        public int getDispAdd() => m_add_edit * PointWorth;

        public int getDispAllocated() => m_allocated;
    }
}
