/*
 * Fits the shared reinforcing flow to garments, with one mode for whatever the caller asked to
 * open.
 */
namespace yxMobile;

/// <summary>Makes garments stronger, and keeps the rules of that.</summary>
public sealed partial class CDressUpReinforceWindow() : ReinforceLayer(GameDataSet.CTRLMODE_DRESSUP_REFINE_WINDOW, "DressUpReinforceWindow")
{
    public const int COMMAND_REINFORCE = 1;

    protected override ReinforceWindowControl.Mode ModeFor(CReinforceWindow.Param param) => ReinforceWindowControl.Mode.REINFORCE_DRESS_UP;

    /// <summary>
    /// Null when the rank has no row; the base class then leaves the view's rates alone.
    /// </summary>
    protected override int? BonusOf(ItemDataSet item) => getReinforceSettingDataSet(item.nDressUpRank)?.m_bonusId;

    protected override void OpenEquipment() => Game.openDressUpEquipWindow();
}
