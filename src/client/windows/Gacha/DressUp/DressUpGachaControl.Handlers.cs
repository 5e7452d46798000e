/*
 * Hands each of these calls straight to NotBuilt.Yet(); the mode or button passed in is not read,
 * and the bodies themselves change no state of the window.
 */
namespace yxMobile;

/// <summary>What the pages ask of the window by name.</summary>
public sealed partial class DressUpGachaControl
{
    public void ChangeMode(Mode mode) => NotBuilt.Yet();

    public void OnOpenPrizeList() => NotBuilt.Yet();

    public void OnOpenOtherGachaList() => NotBuilt.Yet();

    public void OnPlayButton(Node button) => NotBuilt.Yet();

    public void OnBonusSelectButton(Node button) => NotBuilt.Yet();

    public void OnPointGet() => NotBuilt.Yet();

    public void OnViewProbability() => NotBuilt.Yet();
}
