namespace yxMobile;

/// <summary>On the model of a chest: its motions say when something happens.</summary>
public sealed class Gacha2ChestAnimEventHandler : Behaviour
{
    public required Gacha2ChestController m_owner { get; init; }

    public void EventOpen() => m_owner.AnimEvent_OpenAndPopupItem();

    public void EventUpgrade() => m_owner.AnimEvent_Upgrade();

    public void EventOpenEnd() => m_owner.AnimEvent_OpenEnd();
}
