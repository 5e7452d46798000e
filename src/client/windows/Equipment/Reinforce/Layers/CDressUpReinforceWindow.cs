namespace yxMobile;

/// <summary>Makes garments stronger, and keeps the rules of that.</summary>
public sealed partial class CDressUpReinforceWindow()
    : ForgeLayer<ReinforceWindowControl>(GameDataSet.CTRLMODE_DRESSUP_REFINE_WINDOW, "DressUpReinforceWindow")
{
    public const int COMMAND_REINFORCE = 1;

    private bool m_openFromEquip;

    public void recvReinforceCommandResult(BinaryAdapter body) => View?.ReinforceCommandResult(body);

    protected override ReinforceWindowControl? Open(int param)
    {
        var asked = (CReinforceWindow.Param)param;
        m_openFromEquip = asked == CReinforceWindow.Param.ForgingMaterialFromEquip;
        ReinforceWindowControl? view = ReinforceWindowControl.CreateWindow();
        view?.SetBackButtonCallback(GoBack);
        view?.SetCloseButtonCallback(closeLayer);
        view?.Init(m_openFromEquip ? CReinforceWindow.Param.ForgingMaterial : asked, ReinforceWindowControl.Mode.REINFORCE_DRESS_UP);
        return view;
    }

    private void GoBack()
    {
        if (m_openFromEquip)
        {
            closeLayer();
            m_iGDS.openDressUpEquipWindow();
        }
        else
        {
            Back();
        }
    }
}
