/*
 * Shows a waiting dialog until the automatic join is answered or the request times out. Open
 * subscribes to both events of the recruitment manager and Closed removes the same two handlers;
 * they must stay paired, or the manager would keep calling a layer that has closed.
 */
namespace yxMobile;

/// <summary>The player waits while the server looks for a party.</summary>
public sealed class CPartyRecruitRequestWaitWindow()
    : WindowLayer<Dialog_Wait>(GameDataSet.CTRLMODE_PARTY_RECRUIT_REQUEST_WAIT_WINDOW, "PartyRecruitRequestWaitWindow")
{
    public void cleanup() => closeLayer();

    protected override Dialog_Wait Open(int param)
    {
        Game.m_partyRecruitManager.onRecruitAutoJoinResponsed += OnRecruitAutoJoinResponsed;
        Game.m_partyRecruitManager.onRecruitReqeustTimeout += OnRecruitRequestTimeout;
        Dialog_Wait dialog = Dialog_Wait.CreateWindow();
        dialog.SetLoopText(Texts.MES_INDEX_PT_RECRUIT_AUTO_JOIN_WAIT_MESSAGE);
        return dialog;
    }

    protected override void Closed()
    {
        Game.m_partyRecruitManager.onRecruitAutoJoinResponsed -= OnRecruitAutoJoinResponsed;
        Game.m_partyRecruitManager.onRecruitReqeustTimeout -= OnRecruitRequestTimeout;
    }

    /// <summary>
    /// The result is not looked at here: a refusal ends the waiting just as a success does.
    /// </summary>
    private void OnRecruitAutoJoinResponsed(int partyRecruitId, PartyRecruitManager.JoinRecruitResult result) => closeLayer();

    private void OnRecruitRequestTimeout(PartyRecruitManager.RequestState state) => closeLayer();
}
