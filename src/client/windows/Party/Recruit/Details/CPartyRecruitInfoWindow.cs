/*
 * Opens the detail window for the player's own recruitment, first with the details already held by
 * the manager and then with the server's newer ones.
 */
namespace yxMobile;

/// <summary>The player's own recruitment.</summary>
public sealed class CPartyRecruitInfoWindow()
    : WindowLayer<PartyRecruitDetailWindowControl>(GameDataSet.CTRLMODE_PARTY_RECRUIT_INFO_WINDOW, "PartyRecruitInfoWindow")
{
    /// <summary>Without a window that it came from, it leads into the field.</summary>
    public override bool isReturnMenu() => m_isReturnMenu && Game.HasWayBack;

    public void cleanup() => closeLayer();

    protected override PartyRecruitDetailWindowControl Open(int param)
    {
        PartyRecruitManager recruits = Game.m_partyRecruitManager;
        // The answer comes later through onRecruitInfoNotify. Until then InitData below shows
        // m_myRecruitInfo, or changes nothing if that is null.
        if (recruits.m_myRecruitId != PartyRecruitManager.INVALID_PARTY_RECRUIT_ID)
        {
            recruits.recruitDetailRequest(recruits.m_myRecruitId);
        }
        PartyRecruitDetailWindowControl view = OpenTemplate(PartyRecruitDetailWindowControl.Path);
        view.Window.HasBack = Game.HasWayBack;
        view.SetupFromInfo();
        view.InitData(recruits.m_myRecruitInfo);
        return view;
    }
}
