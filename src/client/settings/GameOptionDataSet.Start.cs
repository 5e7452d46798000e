namespace yxMobile;

/// <summary>What the start of the game reads.</summary>
public sealed partial class GameOptionDataSet
{
    public bool isEnableBgm() => !NotBuilt.Yet<bool>(); // on

    /// <returns>0 to 100.</returns>
    public int getBgmVolume() => 100 + NotBuilt.Yet<int>();

    public bool isSeEnable() => !NotBuilt.Yet<bool>();

    /// <returns>0 to 100.</returns>
    public int getSeVolume() => 100 + NotBuilt.Yet<int>();

    /// <summary>The opening movie shows each time, not only once for each character.</summary>
    public bool isOpeningEnable() => NotBuilt.Yet<bool>();

    public byte[]? getOpeningPlayedCharacterIds() => NotBuilt.Yet<byte[]?>();

    public void setOpeningPlayedCharacterId(byte[] ids, int length) => NotBuilt.Yet();

    /// <summary>From the web page that opened the game.</summary>
    public string getVupFromWebParam() => NotBuilt.Yet<string>();

    public string getVupFreeMyPageParam() => NotBuilt.Yet<string>();
}
