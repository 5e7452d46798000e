namespace yxMobile;

/// <summary>Marks the option button while the account is only a guest's, which is lost with the device.</summary>
public sealed class OptionBadge : Behaviour
{
    public required Node m_badge { get; init; }

    protected override void Started() => m_badge.Active = false;

    protected override void Frame() => m_badge.Active = GameDataSet.isGuestOnlyAccount && !StartDownload.isReview;
}
