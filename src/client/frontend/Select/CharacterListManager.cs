namespace yxMobile;

/// <summary>The characters of the account.</summary>
public sealed partial class CharacterListManager
{
    public void initialize() => NotBuilt.Yet();
}
