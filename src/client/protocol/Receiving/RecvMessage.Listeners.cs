namespace yxMobile;

/// <summary>Who takes which messages.</summary>
public sealed partial class RecvMessage
{
    private readonly Dictionary<int, RecvProcElmGroup> m_recvProcMap = [];

    /// <param name="filterMode">Messages wait until the game is in this mode; NONE for any. The first observer of a kind decides for all.</param>
    /// <param name="from">Who asks, for the log.</param>
    public void addRecvProcMap(int prtId, IRecvMessageObserver obs, GameDataSet.GAMEMODE filterMode, string from)
    {
        if (!m_recvProcMap.TryGetValue(prtId, out RecvProcElmGroup? group))
        {
            m_recvProcMap[prtId] = group = new(filterMode);
        }
        group.Add(obs, from);
    }

    private readonly record struct RecvProcElm(IRecvMessageObserver m_obs, string m_from);

    private sealed class RecvProcElmGroup(GameDataSet.GAMEMODE filterMode)
    {
        private readonly List<RecvProcElm> m_list = [];

        public void Add(IRecvMessageObserver observer, string from)
        {
            if (!m_list.Exists(e => ReferenceEquals(e.m_obs, observer)))
            {
                m_list.Add(new(observer, from));
            }
        }

        public bool checkFilterMode(GameDataSet.GAMEMODE mode) => filterMode is GameDataSet.GAMEMODE.NONE || filterMode == mode;

        /// <summary>All read on from where the one before stopped. One that fails costs a line in the log.</summary>
        public void recvMessage(int id, BinaryAdapter body)
        {
            for (int i = 0; i < m_list.Count; i++)
            {
                (IRecvMessageObserver observer, string from) = m_list[i];
                try
                {
                    observer.recvMessage(id, body);
                }
                catch (Exception e)
                {
                    string place = $"{from}, message {id:x}";
                    Utilzq3d.logException(e, place);
                    Game.addErrLogException(place, e);
                }
            }
            if (body.leftSize() < 0)
            {
                body.ReportDamage($"The message {id:x} is {-body.leftSize()} bytes too short.");
            }
        }
    }
}
