/*
 * Offers callers the members of an item's detail dialog: state queries, fades and taps whose
 * bodies each pass straight to NotBuilt.Yet. The code here keeps no state of its own beyond the
 * public root node and the two arrow callbacks, which are set from outside.
 */
namespace yxMobile;

/// <summary>The dialog with all about one item.</summary>
public sealed partial class StorageItemDetail : BaseFrameBehaviour
{
    /// <summary>
    /// May be null, so check it before use.
    /// </summary>
    public Node? m_popupRoot;

    /// <summary>What its two arrows do.</summary>
    public Action? onCursorLeft, onCursorRight;

    public bool IsOpenPotential => NotBuilt.Yet<bool>();

    public bool isOpenAdditionalParam => NotBuilt.Yet<bool>();

    public bool IsOpenSkillInfoWindow => NotBuilt.Yet<bool>();

    public bool IsEnableCheckBox => NotBuilt.Yet<bool>();

    public bool IsEnableMove => NotBuilt.Yet<bool>();

    /// <summary>
    /// The result can be null; callers have to be ready to go on without a dialog.
    /// </summary>
    public static StorageItemDetail? Create(Node parent) => NotBuilt.Yet<StorageItemDetail?>();

    public void Init(ItemDataSet item, bool bResetDetail, bool isFreeCount) => NotBuilt.Yet();

    public void Fade(bool fadeIn) => NotBuilt.Yet();

    public void FadeOut() => NotBuilt.Yet();

    public void CloseSkillInfoWindow() => NotBuilt.Yet();

    public void OnClickedCheckBox() => NotBuilt.Yet();

    public void TapSkillButton() => NotBuilt.Yet();

    public void TapDetail2Button() => NotBuilt.Yet();

    public void OnClickPotential() => NotBuilt.Yet();
}
