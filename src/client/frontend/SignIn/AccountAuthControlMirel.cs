namespace yxMobile;

/// <summary>Signs the player in: as a guest, or through the portal's page in the browser.</summary>
public sealed class AccountAuthControlMirel : Behaviour
{
    public required Button m_guest { get; init; }
    public required Button m_login { get; init; }

    public void OnClickGuest() => NotBuilt.Yet();

    public void OnClickLogin() => NotBuilt.Yet();
}
