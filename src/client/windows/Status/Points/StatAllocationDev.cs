/*
 * Gives developers a view of the character's points and a way to spend them without the normal
 * screen. Frame copies the status into the public fields each frame, while sendAddPoint sends one
 * change and addBulkAddPoint puts one into a list for the caller. Both first check that a
 * character exists and has enough points, then work out the new total from what the status holds
 * and report it as a system message.
 */
using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>For developers: shows the character's points, and sends single ones. Put it on any node of the scene.</summary>
[Spare]
public sealed class StatAllocationDev : Behaviour
{
    /// <summary>
    /// Frame overwrites m_saMode from the status, so a value set by hand lasts only until the next
    /// frame with a character.
    /// </summary>
    public bool m_saMode, m_bulkMode = true, m_reset;
    public int m_totalPoint, m_leftPoint, m_resetParam;

    /// <summary>Points that the server has.</summary>
    public int m_ptSTR, m_ptVIT, m_ptINT, m_ptMND, m_ptAGI, m_ptDEX;

    /// <summary>What the developer wants to add.</summary>
    public int m_addSTR, m_addVIT, m_addINT, m_addMND, m_addAGI, m_addDEX, m_addPoint;
    public TutorialStatusData.State m_tutorialState;

    /// <returns>False while there is no character.</returns>
    public bool SetupOrv() => Game.m_myStatus is not null;

    public void sendAddPoint(StatusId statusId, int addPoint)
    {
        if (!SetupOrv() || !HasPoints(addPoint))
        {
            return;
        }
        // The request carries both the increase and the resulting total: with 4 points already in
        // the value, adding 3 sends 3 and 7.
        int total = addPoint + AllocatedOf(statusId), number = Game.generateStatAllocationCommandReqNo();
        // Reported only when the call returns true; the message tells of the request, not of a
        // changed status.
        if (Requests.clientStatAllocationCommandRequest_AddPoint(number, statusId, addPoint, total))
        {
            Tell(statusId, addPoint, total);
        }
    }

    /// <summary>Only adds to the list; the caller sends it.</summary>
    public void addBulkAddPoint(List<SendMessage.StatAllocationData> datas, StatusId statusId, int addPoint)
    {
        if (SetupOrv() && HasPoints(addPoint))
        {
            int total = addPoint + AllocatedOf(statusId);
            datas.Add(new(statusId, addPoint, total));
            Tell(statusId, addPoint, total);
        }
    }

    protected override void Started() => (m_reset, m_resetParam) = (false, 0);

    protected override void Frame()
    {
        // Without a character the fields keep what they last showed.
        if (!SetupOrv())
        {
            return;
        }
        PlayerDataSet status = Game.m_myStatus;
        (m_leftPoint, m_totalPoint) = (status.GetLeftStPoint(), status.GetTotalStPoint());
        (m_ptSTR, m_ptVIT, m_ptINT) = (status.GetPtSTR(), status.GetPtVIT(), status.GetPtINT());
        (m_ptMND, m_ptAGI, m_ptDEX) = (status.GetPtMND(), status.GetPtAGI(), status.GetPtDEX());
        m_saMode = status.isSaModeStatus(status.GetClassID());
        m_tutorialState = Game.getCharacterTutorialStatus().getState(TutorialStatusData.Type.STAT_ALLOCATION);
    }

    /// <summary>
    /// Asking for exactly what is left passes: with 5 left, 5 is accepted, while 6 returns false
    /// and the message names the 5.
    /// </summary>
    private bool HasPoints(int wanted)
    {
        int left = Game.m_myStatus.GetLeftStPoint();
        if (wanted > left)
        {
            Game.addSystemMessage($"[GM]ステ振り可能ポイントは、{left}です。");
        }
        return wanted <= left;
    }

    private void Tell(StatusId id, int added, int total) => Game.addSystemMessage($"[GM]ステ振り:{id} addPoint={added} totalPointo={total}");

    private int AllocatedOf(StatusId id)
    {
        PlayerDataSet status = Game.m_myStatus;
        // Any id outside the six basic values counts as 0, so the total then equals the points
        // added.
        return id switch
        {
            StatusId.STR => status.GetPtSTR(),
            StatusId.VIT => status.GetPtVIT(),
            StatusId.INT => status.GetPtINT(),
            StatusId.MND => status.GetPtMND(),
            StatusId.AGI => status.GetPtAGI(),
            StatusId.DEX => status.GetPtDEX(),
            _ => 0,
        };
    }
}
