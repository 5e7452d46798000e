namespace yxMobile;

/// <summary>On the model of a chest: its motions say when something happens.</summary>
public sealed class Gacha2ChestAnimEventHandler : Behaviour
{
    public required Gacha2ChestController m_owner { get; init; }

    [Spare]
    public void EventOpen() => m_owner.AnimEvent_OpenAndPopupItem();

    [Spare]
    public void EventUpgrade() => m_owner.AnimEvent_Upgrade();

    [Spare]
    public void EventOpenEnd() => m_owner.AnimEvent_OpenEnd();
}
