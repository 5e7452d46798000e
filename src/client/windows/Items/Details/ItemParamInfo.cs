/*
 * Fills a scrolling column with the values of one piece of equipment, each compared with what the
 * player wears at the same equip point. ItemInit clears the column and rebuilds it, so one pane
 * can serve item after item.
 */
namespace yxMobile;

/// <summary>The values of a piece of equipment: the three main ones always, the others where it has them.</summary>
public sealed class ItemParamInfo(Flow pane)
{
    private readonly ScrollColumn _lines = pane.ScrollColumn("Parameters", Sizes.Hair);

    public void ItemInit(ItemDataSet item)
    {
        // Null when nothing is worn at that point; the values are then compared with 0.
        ItemDataSet? worn = Game.m_PlayerStatusWindow.getMyEquipItem(item.getSrcEquipPoint());
        void Add(string caption, Func<ItemDataSet, int> value, bool always = false)
        {
            // Only the shown item decides whether a line appears; the worn piece merely supplies
            // the number to compare with.
            if (always || value(item) != 0)
            {
                _lines.Content.Value("Line", caption, ItemWindowVrItem.Compare(value(item), worn is null ? 0 : value(worn)));
            }
        }

        static string Name(string key) => ItemDataSet.DispEquipReinforceExtParam.GetExtParamName(key, excludeStatus: false);

        _lines.Content.Clear();
        Add(Texts.MES_INDEX_SP_00718, static one => one.GetEquipWeaponDmg(), always: true);
        Add(Texts.BAG_MAGIC, static one => one.GetEquipMagicDmg(), always: true);
        Add(Texts.MES_INDEX_SP_00719, static one => one.GetEquipArmorDef(), always: true);
        Add(Texts.MES_INDEX_SP_00764, static one => one.GetEquipGuard());
        Add(Name("MAXHP"), static one => one.GetEquipMaxHp());
        Add(Name("MAXMP"), static one => one.GetEquipMaxMp());
        Add(Name("STR"), static one => one.GetEquipSTR());
        Add(Name("VIT"), static one => one.GetEquipVIT());
        Add(Name("INT"), static one => one.GetEquipINT());
        Add(Name("MND"), static one => one.GetEquipMND());
        Add(Name("AGI"), static one => one.GetEquipAGI());
        Add(Name("DEX"), static one => one.GetEquipDEX());
        if (item.getEquipWeaponDelay() is var delay and not 0)
        {
            _lines.Content.Value("Delay", Texts.MES_INDEX_SP_00720, $"{delay:#,0}"); // not compared: here less is better
        }

        // The column may still be scrolled down from the item before, so it goes back to the top
        // once the new lines are in.
        _lines.ToTop();
    }
}
