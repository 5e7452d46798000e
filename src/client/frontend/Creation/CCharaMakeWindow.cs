namespace yxMobile;

/// <summary>Makes a new character.</summary>
public sealed partial class CCharaMakeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CHARA_MAKE_WINDOW, "CharaMakeWindow");
