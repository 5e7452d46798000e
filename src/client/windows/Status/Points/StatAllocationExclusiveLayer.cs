namespace yxMobile;

/// <summary>The screen on which the player gives points to the six basic values: it opens and closes it, and sends its request.</summary>
public sealed class StatAllocationExclusiveLayer() : ExclusiveLayer(GameDataSet.CTRLMODE_STAT_ALLOCATION, "StatAllocateExclusiveLayer")
{
    private StatAllocationMain? m_main;

    /// <summary>Null while it is closed.</summary>
    public StatAllocationMain? View => m_main.Live() ? m_main : null;

    /// <summary>Another character has entered the world.</summary>
    public void initialize() => closeLayer();

    public override bool isOpenLayer() => View is not null;

    public override bool openLayer(int param)
    {
        StatAllocationMain.m_exclusiveLayer = this;
        if (!isOpenLayer())
        {
            m_main = ZQUITools.OpenPrefab(null, Template.Find(StatAllocationMain.Path), addDepth: Sizes.WindowDepth)?.Get<StatAllocationMain>();
        }
        return true;
    }

    public override void closeLayer()
    {
        if (m_main is not { } main)
        {
            return;
        }
        m_main = null;
        ZQUITools.DestroyGameObject(main);
    }

    public override void exitLayer() => closeLayer();

    /// <returns>False when it could not be written.</returns>
    public bool SendStatAllocationCommandRequest_BulkAddPoint(SendMessage.StatAllocationData[] requestData)
    {
        int number = Game.generateStatAllocationCommandReqNo();
        bool isWritten = Requests.clientStatAllocationCommandRequest_BulkAddPoint(number, requestData);
        return isWritten;
    }

    /// <summary>Nobody waits for a result while the screen is closed.</summary>
    public void ResultStatAllocationCommand(PlayerDataSet.StatAllocationResult res, SendMessage.StatAllocationCommandId cmd) =>
        View?.ResultStatAllocationCommand(res, cmd);
}
