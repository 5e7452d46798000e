namespace yxMobile;

/// <summary>What reinforcing equipment and reinforcing garments share: tables of the server, and the way back to where the player came from.</summary>
public abstract class ReinforceLayer(int type, string typeName) : ForgeLayer<ReinforceWindowControl>(type, typeName)
{
    private Dictionary<int, int[]> m_reinforceEffectRate = [];
    private int[]? m_reinforceExpTable, m_reinforceBonusTable;
    private bool m_openFromEquip;

    public ReinforceRandomParameterInfoDataSet? RandomParamInfoDataSet => m_reinforceRandomParemeterInfoDataSet;

    protected ReinforceRandomParameterInfoDataSet? m_reinforceRandomParemeterInfoDataSet { get; set; }

    /// <returns>For each level from 1 the experience at which it is reached, for the item that was asked for last; null before that.</returns>
    public int[]? getReinforceExpTable() => m_reinforceExpTable;

    public void recvReinforceCommandResult(BinaryAdapter body) => View?.ReinforceCommandResult(body);

    public void recvEffectRate(BinaryAdapter body) => m_reinforceEffectRate = ReinforceRules.ReadEffectRates(body) ?? m_reinforceEffectRate;

    /// <summary>The window waits for it to show the materials.</summary>
    public void recvReinforceExpTableNotify(BinaryAdapter body)
    {
        m_reinforceExpTable = ReinforceRules.ReadLevels(body, m_reinforceExpTable);
        if (View is not { } view)
        {
            return;
        }

        if (view.selectedItem is { } item && BonusOf(item) is { } bonus && m_reinforceEffectRate.TryGetValue(bonus, out int[]? rates))
        {
            view.SetReinforceBonusTable(rates);
        }

        view.TakeLevels();
    }

    public void recvReinforceBonusTableNotify(BinaryAdapter body)
    {
        m_reinforceBonusTable = ReinforceRules.ReadLevels(body, m_reinforceBonusTable);
        if (m_reinforceBonusTable is not null)
        {
            View?.SetReinforceBonusTable(m_reinforceBonusTable);
        }
    }

    protected sealed override ReinforceWindowControl? Open(int param)
    {
        var asked = (CReinforceWindow.Param)param;
        m_openFromEquip = asked == CReinforceWindow.Param.ForgingMaterialFromEquip;
        CReinforceWindow.Param shown = m_openFromEquip ? CReinforceWindow.Param.ForgingMaterial : asked;
        ReinforceWindowControl? view = ReinforceWindowControl.CreateWindow();
        view?.SetBackButtonCallback(GoBack);
        view?.SetCloseButtonCallback(closeLayer);
        view?.Init(shown, ModeFor(shown));
        return view;
    }

    protected abstract ReinforceWindowControl.Mode ModeFor(CReinforceWindow.Param param);

    /// <returns>The id of its row of effect rates; null for an item without rules.</returns>
    protected abstract int? BonusOf(ItemDataSet item);

    /// <summary>Opens the window in which the player wears such items.</summary>
    protected abstract void OpenEquipment();

    private void GoBack()
    {
        if (m_openFromEquip)
        {
            closeLayer();
            OpenEquipment();
        }
        else
        {
            Back();
        }
    }
}
