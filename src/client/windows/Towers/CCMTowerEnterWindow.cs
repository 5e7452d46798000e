namespace yxMobile;

/// <summary>The door of a tower: the server tells how often one may still enter and what it costs, and lets the party in.</summary>
public sealed partial class CCMTowerEnterWindow()
    : WindowLayer<TowerEnterWindowControl>(GameDataSet.CTRLMODE_CM_TOWER_ENTER_WINDOW, "CMTowerEnterWindow")
{
    /// <summary>What the view is told about a request.</summary>
    public const int NET_RESULT_OK = 1, NET_RESULT_NG = 0, NET_RESULT_TIMEOUT = -1, NET_RESULT_NOT_ENOUGH_MONEY = -3, NET_RESULT_NOT_LEADER = -10,
        NET_RESULT_DIFFERENT_MEMBER_NUM = -11, NET_RESULT_CHALLENGE_OVER = -12, NET_RESULT_RECRUIT_OVER = -13, NET_RESULT_CROWDED = -14,
        NET_RESULT_BUSY = -101;

    /// <summary>Of the server alone: the true answer comes later.</summary>
    private const int Processing = 2;

    private readonly AnswerWait _wait = new();
    private int m_towerId, m_npcId;

    /// <summary>Null until the server has answered.</summary>
    public TowerEnterInfoData? CurrentTowerEnterInfoData { get; private set; }

    public void setTowerId(int npcId, int towerId) => (m_npcId, m_towerId) = (npcId, towerId);

    public void cleanup()
    {
        closeLayer();
        (m_npcId, m_towerId) = (0, 0);
    }

    /// <returns>False when nothing was sent, also because another request is under way.</returns>
    public bool startTowerEnterInfoRequest() => Ask(() => Requests.clientCMTowerEnterInfoRequest(m_npcId, m_towerId));

    /// <inheritdoc cref="startTowerEnterInfoRequest"/>
    public bool startTowerEnterRequest() => CurrentTowerEnterInfoData is { } tower
        && Ask(() => Requests.clientCMTowerEnterRequest(m_npcId, m_towerId, tower.m_memberNum));

    public void recvTowerEnterInfoResult(BinaryAdapter body)
    {
        if (body.readInt32() != NET_RESULT_OK)
        {
            setNetResult(NET_RESULT_NG);
            return;
        }

        body.skipInt32();
        var tower = new TowerEnterInfoData { m_towerId = body.readInt32() };
        ReadHead(body, tower);
        AdmissionFeeData[]? fees = body.ReadList(body.readInt16(), static body =>
            body.ReadBlock(static body => new AdmissionFeeData(m_minCount: body.readInt32(), m_maxCount: body.readInt32(), m_fee: body.readInt64())));
        body.skipInt64();
        BinaryAdapter.ChunkBlock counts = body.chunkBlockStart();
        tower.m_recruitCount = body.readInt32();
        tower.m_challengeCount = body.readInt32();
        counts.end();
        if (fees is null || body.IsCut)
        {
            body.ReportDamage("The entry information of a tower is cut.");
            setNetResult(NET_RESULT_NG);
            return;
        }

        tower.m_admissionFeeList.AddRange(fees);
        CurrentTowerEnterInfoData = tower;
        setNetResult(NET_RESULT_OK);
        View?.StartTopDialog();
    }

    /// <summary>Success is told by the notice that follows.</summary>
    public void recvTowerEnterResult(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result == Processing)
        {
            _wait.Extend();
        }
        else
        {
            setNetResult(result is NET_RESULT_BUSY or NET_RESULT_NOT_ENOUGH_MONEY or >= NET_RESULT_CROWDED and <= NET_RESULT_NOT_LEADER ? result : NET_RESULT_NG);
        }
    }

    public void recvTowerEnterNotify(BinaryAdapter body)
    {
        setNetResult(NET_RESULT_OK);
        closeLayer();
    }

    protected override TowerEnterWindowControl Open(int param)
    {
        TowerEnterWindowControl view = OpenTemplate(TowerEnterWindowControl.Path);
        view.Init(this);
        if (!startTowerEnterInfoRequest())
        {
            view.NetworkResult(NET_RESULT_NG);
        }

        return view;
    }

    protected override void Closed()
    {
        _wait.End();
        (m_npcId, m_towerId) = (0, 0);
    }

    /// <summary>Older servers tell neither the time of the reset nor how many enter.</summary>
    private static void ReadHead(BinaryAdapter body, TowerEnterInfoData tower)
    {
        BinaryAdapter.ChunkBlock head = body.chunkBlockStart();
        tower.m_recruitLimitedCount = body.readInt32();
        tower.m_challengeLimitedCount = body.readInt32();
        tower.m_towerName = body.readSz2();
        tower.m_towerExplain = body.readSz2();
        if (head.leftDataSize > 0)
        {
            body.skipInt32(); // the same in seconds after midnight, UTC
            tower.m_resetUtcHour = body.readSz2();
        }

        tower.m_memberNum = head.leftDataSize > 0 ? body.readInt32() : Game.getCMTowerPartyMemberNum() + 1;
        head.end();
    }

    private bool Ask(Func<bool> send) => _wait.Start(send, late: () => setNetResult(NET_RESULT_TIMEOUT));

    private void setNetResult(int result)
    {
        _wait.End();
        View?.NetworkResult(result);
    }
}
