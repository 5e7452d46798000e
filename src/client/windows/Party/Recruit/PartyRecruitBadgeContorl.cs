namespace yxMobile;

/// <summary>On a button: how many parties look for members for a target.</summary>
public sealed class PartyRecruitBadgeContorl : Behaviour
{
    public PartyRecruitManager.RecruitType recruitType { get; set; }

    /// <summary>The zone, the quest or the tower.</summary>
    public int paramId { get; set; }

    public bool isEnabled { get; set; }

    protected override void Frame() => NotBuilt.Yet();
}
