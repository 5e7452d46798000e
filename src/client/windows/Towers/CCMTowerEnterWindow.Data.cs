namespace yxMobile;

public sealed partial class CCMTowerEnterWindow
{
    /// <summary>What the server tells of a tower before one enters.</summary>
    public sealed class TowerEnterInfoData
    {
        private const string NoTime = "--:--";

        public readonly List<AdmissionFeeData> m_admissionFeeList = [];

        public int m_towerId;
        public string m_towerName = "", m_towerExplain = "";

        /// <summary>How often one may recruit and enter until the next reset, and how often one has.</summary>
        public int m_recruitLimitedCount, m_challengeLimitedCount, m_recruitCount, m_challengeCount;

        /// <summary>How many enter together.</summary>
        public int m_memberNum;

        /// <summary>When the counts begin anew, as the server words it.</summary>
        public string m_resetUtcHour { get; set; } = NoTime;

        /// <summary>Below 0 when one has entered more often than the tower allows now.</summary>
        public int ChallengesLeft => m_challengeLimitedCount - m_challengeCount;

        /// <returns>What the next challenge costs each member; -1 when the server has told no price for it.</returns>
        public long NextFee()
        {
            int next = m_challengeCount + 1;
            return m_admissionFeeList.Find(fee => fee.m_minCount <= next && (fee.m_maxCount == AdmissionFeeData.NoEnd || fee.m_maxCount >= next))?.m_fee ?? -1;
        }

        /// <returns>The price of each challenge, as the list of prices shows it.</returns>
        public List<long> AllFees()
        {
            List<long> fees = [];
            foreach (AdmissionFeeData fee in m_admissionFeeList)
            {
                int last = fee.m_maxCount == AdmissionFeeData.NoEnd ? fee.m_minCount : fee.m_maxCount;
                for (long number = fee.m_minCount; number <= last && fees.Count < AdmissionFeeData.Most; number++)
                {
                    fees.Add(fee.m_fee);
                }
            }

            return fees;
        }
    }

    /// <summary>What each member pays for the challenges of these numbers.</summary>
    public sealed record AdmissionFeeData(int m_minCount, int m_maxCount, long m_fee)
    {
        /// <summary>As the last number: for all that follow.</summary>
        internal const int NoEnd = -1;

        /// <summary>No list of prices is longer, whatever the server tells.</summary>
        internal const int Most = 1000;
    }
}
