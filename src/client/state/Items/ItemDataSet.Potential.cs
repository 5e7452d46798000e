namespace yxMobile;

/// <summary>The skill that equipment releases at its highest reinforcement.</summary>
public sealed partial class ItemDataSet
{
    private const int NoCap = -1;

    /// <summary>0 for none.</summary>
    public int nPotentialSkillId;
    public string stPotentialInfo = "", stPotentialExposition = "";
    public readonly List<DispEquipEffectParam> m_dispPotentialParam = [];
    public int m_potentialIcon;

    private int PotentialLevel => Game.m_reinforceWindow.getLimitBreakSettingMaxLv(this);

    private bool ReachedPotentialLevel => PotentialLevel is var cap and not NoCap && nReinforceLv >= cap;

    private bool HasPotentialText => isCategoryEquip() && stPotentialInfo.Length > 0;

    private string LockedPotentialText => Utilzq3d.replaceString(Texts.ITEM_POTENTIAL_LOCKED + stPotentialInfo, "<MAX_LEVEL>", $"{PotentialLevel}");

    public bool isReleasedPotential() => hasPotentialSkill() && ReachedPotentialLevel;

    /// <returns>With the toolkit's colour tags: grey until it is released.</returns>
    public string getPotentialInfo() => !HasPotentialText ? "" : isReleasedPotential() ? stPotentialInfo : Tone.Disabled.Mark(LockedPotentialText);

    /// <returns>With its heading, in the markup of messages.</returns>
    [Spare]
    public string makePotentialText()
    {
        if (!HasPotentialText)
        {
            return "";
        }
        string text = ReachedPotentialLevel ? Tone.Main.MarkInMessage(stPotentialInfo) : Tone.Disabled.MarkInMessage(LockedPotentialText);
        return Tone.Title.MarkInMessage(Texts.MES_INDEX_SP_00754 + ":") + text;
    }
}
