namespace yxMobile;

/// <summary>The player's own recruitment.</summary>
public sealed class CPartyRecruitInfoWindow()
    : WindowLayer<PartyRecruitDetailWindowControl>(GameDataSet.CTRLMODE_PARTY_RECRUIT_INFO_WINDOW, "PartyRecruitInfoWindow")
{
    /// <summary>Bit of the parameter: a back button in place of the close button.</summary>
    private const int HasBackButton = 1;

    /// <summary>Opens again what this window was opened from. Its opener sets it; it runs once.</summary>
    public Action? onReturnDelegate;

    private bool _returns;

    public void cleanup()
    {
        closeLayer();
        onReturnDelegate = null;
    }

    /// <summary>The way back is <see cref="onReturnDelegate"/>.</summary>
    public override bool isReturnMenu() => false;

    protected override PartyRecruitDetailWindowControl Open(int param)
    {
        PartyRecruitManager recruits = Game.m_partyRecruitManager;
        if (recruits.m_myRecruitId != PartyRecruitManager.INVALID_PARTY_RECRUIT_ID)
        {
            recruits.recruitDetailRequest(recruits.m_myRecruitId);
        }
        _returns = false;
        PartyRecruitDetailWindowControl view = OpenTemplate(PartyRecruitDetailWindowControl.Path);
        view.Window.HasBack = (param & HasBackButton) != 0;
        view.Window.OnBack.Set(() =>
        {
            _returns = true;
            closeLayer();
        });
        view.SetupFromInfo();
        view.InitData(recruits.m_myRecruitInfo);
        return view;
    }

    protected override void Closed()
    {
        Action? onReturn = onReturnDelegate;
        onReturnDelegate = null;
        if (_returns)
        {
            onReturn?.Invoke();
        }
    }
}
