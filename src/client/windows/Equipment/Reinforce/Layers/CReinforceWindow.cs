namespace yxMobile;

/// <summary>Makes equipment stronger, and breaks its limits. It keeps the rules of both, which other windows ask for too.</summary>
public sealed partial class CReinforceWindow() : ForgeLayer<ReinforceWindowControl>(GameDataSet.CTRLMODE_REINFORCE_WINDOW, "CReinforceWindow")
{
    // The commands of the requests
    public const int COMMAND_REINFORCE = 1, COMMAND_LIMIT_BREAK = 3;

    /// <summary>From this mark of rarity on, selling an item gets a warning.</summary>
    public const int RARE_WARNING_INDEX = 1;

    private bool m_openFromEquip;

    /// <summary>What opening is to lead to.</summary>
    public enum Param
    {
        ForgingMaterial = 0,
        ForgingLimit = 1,

        /// <summary>As the first, and the way back leads to the equipment window.</summary>
        ForgingMaterialFromEquip = 2,
    }

    public void recvReinforceCommandResult(BinaryAdapter body) => View?.ReinforceCommandResult(body);

    public void recvLimitBreakCommandResult(BinaryAdapter body) => View?.ReinforceCommandResult(body);

    protected override ReinforceWindowControl? Open(int param)
    {
        m_openFromEquip = (Param)param == Param.ForgingMaterialFromEquip;
        Param shown = m_openFromEquip ? Param.ForgingMaterial : (Param)param;
        ReinforceWindowControl? view = ReinforceWindowControl.CreateWindow();
        view?.SetBackButtonCallback(GoBack);
        view?.SetCloseButtonCallback(closeLayer);
        view?.Init(shown, shown == Param.ForgingLimit ? ReinforceWindowControl.Mode.BREAK_LIMIT : ReinforceWindowControl.Mode.REINFORCE_EQUIP);
        return view;
    }

    private void GoBack()
    {
        if (m_openFromEquip)
        {
            closeLayer();
            m_iGDS.openEquipWindow();
        }
        else
        {
            Back();
        }
    }
}
