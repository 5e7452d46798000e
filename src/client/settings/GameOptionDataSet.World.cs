/*
 * Declares the calls through which the world's modes sign up for option changes and ask for single
 * options. The body of each call passes straight on to NotBuilt.Yet, and a query gives its own
 * return type as the type argument. No field of the class is read or set here.
 */
namespace yxMobile;

/// <summary>What the modes of the world read.</summary>
public sealed partial class GameOptionDataSet
{
    public void addObserver(IGameOptionObserver observer) => NotBuilt.Yet();

    /// <summary>Tells every observer.</summary>
    public void optionUpdated() => NotBuilt.Yet();

    public bool isEnableFPVMode() => NotBuilt.Yet<bool>();

    /// <summary>0 shown, 1 hidden but for the menu's mark, 2 hidden.</summary>
    public int getHUDType() => NotBuilt.Yet<int>();

    /// <summary>2 is off.</summary>
    public int getAutoSkillType() => NotBuilt.Yet<int>();

    public bool isMiniMapOnInBattle() => NotBuilt.Yet<bool>();

    public bool getAdventureNoteNotice() => NotBuilt.Yet<bool>();

    public int getCharaCreateMax() => NotBuilt.Yet<int>();

    /// <summary>
    /// Gives a byte although its name asks a question, so a caller has to compare it with a number.
    /// </summary>
    public byte isOperationTallType() => NotBuilt.Yet<byte>();

    public byte isOperationWideType() => NotBuilt.Yet<byte>();

    public bool isDispSilhouette() => NotBuilt.Yet<bool>();

    public bool isDisp3dEffect() => NotBuilt.Yet<bool>();

    public bool isEnableAutoTargetPlayer() => NotBuilt.Yet<bool>();

    public bool isEnableTextureFilter() => NotBuilt.Yet<bool>();

    public bool isAutoPartyEnable() => NotBuilt.Yet<bool>();

    public bool isAutoPartyLoginPopupEnable() => NotBuilt.Yet<bool>();
}
