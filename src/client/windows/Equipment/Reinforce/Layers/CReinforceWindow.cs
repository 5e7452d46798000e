namespace yxMobile;

/// <summary>Makes equipment stronger, and breaks its limits. It keeps the rules of both, which other windows ask for too.</summary>
public sealed partial class CReinforceWindow() : ReinforceLayer(GameDataSet.CTRLMODE_REINFORCE_WINDOW, "CReinforceWindow")
{
    // The commands of the requests
    public const int COMMAND_REINFORCE = 1, COMMAND_LIMIT_BREAK = 3;

    /// <summary>From this mark of rarity on, selling an item gets a warning.</summary>
    public const int RARE_WARNING_INDEX = 1;

    /// <summary>What opening is to lead to.</summary>
    public enum Param
    {
        ForgingMaterial = 0,
        ForgingLimit = 1,

        /// <summary>As the first, and the way back leads to the equipment window.</summary>
        ForgingMaterialFromEquip = 2,
    }

    public void recvLimitBreakCommandResult(BinaryAdapter body) => View?.ReinforceCommandResult(body);

    protected override ReinforceWindowControl.Mode ModeFor(Param param) =>
        param == Param.ForgingLimit ? ReinforceWindowControl.Mode.BREAK_LIMIT : ReinforceWindowControl.Mode.REINFORCE_EQUIP;

    protected override int? BonusOf(ItemDataSet item) => getReinforceSettingDataSet(item.nRareId)?.m_bonusId;

    protected override void OpenEquipment() => Game.openEquipWindow();
}
