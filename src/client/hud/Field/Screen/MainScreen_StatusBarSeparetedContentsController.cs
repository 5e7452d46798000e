namespace yxMobile;

/// <summary>What stands separately below the own status bar, and comes and goes with it.</summary>
public sealed class MainScreen_StatusBarSeparetedContentsController(Node m_deadHideGroup) : Behaviour
{
    public bool isActive => Node.Active;

    public void SetDispDeadHideGroup(bool isDead) => m_deadHideGroup.Active = !isDead;
}
