namespace yxMobile;

/// <summary>One party that looks for members.</summary>
public sealed partial class CPartyRecruitInfoWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PARTY_RECRUIT_INFO_WINDOW, "PartyRecruitInfoWindow")
{
    /// <summary>Opens again what this window was opened from.</summary>
    public Action? onReturnDelegate;

    public void cleanup() => NotBuilt.Yet();
}
