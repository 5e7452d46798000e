/*
 * Shows the potential skills in a scrolling list of fixed height, which the equipment tab turns on
 * and off through disp and fills through UpdateList.
 */
namespace yxMobile;

/// <summary>The potential skills that a character's equipment gives.</summary>
public sealed class PlayerStatusPotentialControl
{
    private const int Height = 350, RowHeight = 92;

    private readonly Flow _room;
    private readonly ItemList<PlayerDataSet.PotentialSkillData> _list;

    public PlayerStatusPotentialControl(Flow page)
    {
        _room = page.Column("Potentials").High(Height);
        // Each row gets its own VrPotentialItem, whose setItem becomes the function that the list
        // calls to fill that row.
        _list = _room.List<PlayerDataSet.PotentialSkillData>("List", static row => row.Node.Add(new VrPotentialItem(row)).setItem, RowHeight);
        _list.EmptyText = Texts.STATUS_NO_POTENTIAL;
    }

    public bool disp
    {
        set => _room.SetShown(value);
    }

    /// <summary>Shows them from the first on.</summary>
    public void UpdateList(PlayerDataSet.PotentialSkillData[] skills) => _list.Show(skills);
}
