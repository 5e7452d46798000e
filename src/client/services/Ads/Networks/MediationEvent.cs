namespace yxMobile;

/// <summary>What happened to an ad of mediation.</summary>
internal enum MediationEvent
{
    Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, RevenuePaid, ReceivedReward, Hidden
}
