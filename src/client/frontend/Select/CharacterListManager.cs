namespace yxMobile;

/// <summary>The characters of the account.</summary>
public sealed partial class CharacterListManager
{
    public void initialize() => NotBuilt.Yet();

    public void renewCharaSelList(byte[] bytes, int bytesLength) => NotBuilt.Yet();

    /// <summary>The newer form of the list.</summary>
    public void renewCharaSelList3(byte[] bytes, int bytesLength) => NotBuilt.Yet();
}
