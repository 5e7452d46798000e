/*
 * Compares an item before and after a reinforcement. Init stores the old level, attack and defence
 * and starts the wait; ReinforceCommandResult takes the new level from the answer and the other
 * values from the item. The inherited Proceed repeats Refresh each frame, so attack and defence
 * catch up when the item data arrive after the answer.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The item before and after a reinforcement.</summary>
public sealed class ReinforceResultController : ForgeResultController
{
    public const string Path = "Reinforce/New/ReinforceResult";

    private readonly Label m_levelUp;
    private readonly BeforeAfter _level;

    /// <summary>
    /// Pairs each line with the way to read its value; _before holds the old values under the same
    /// indexes.
    /// </summary>
    private readonly (BeforeAfter Line, Func<ItemDataSet, int> Read)[] _values;
    private int[] _before = [];
    private int m_beforeLv;

    private ReinforceResultController(Node root) : base(root, "glyph_anvil")
    {
        m_levelUp = Window.Header.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        Flow lines = Window.Body.Column("Values", Sizes.Small).On(Ground.Well);
        _level = new(lines, Texts.FORGE_LEVEL, "Lv ");
        _values =
        [
            (new(lines, Texts.MES_INDEX_REINFORCE_PARAM_ATK), static item => item.GetEquipWeaponDmg()),
            (new(lines, Texts.MES_INDEX_REINFORCE_PARAM_DEF), static item => item.GetEquipArmorDef()),
        ];
    }

    public void Init(ReinforceWindowControl.Mode mode, ItemDataSet baseItem)
    {
        m_beforeLv = mode == ReinforceWindowControl.Mode.REINFORCE_DRESS_UP ? baseItem.nDressUpReinforceLv : baseItem.nReinforceLv;
        // Plain numbers are kept, so later changes to the item cannot alter the old values.
        _before = Array.ConvertAll(_values, value => value.Read(baseItem));
        Wait(baseItem);
    }

    public void ReinforceCommandResult(BinaryAdapter body)
    {
        // Both values are read before Take, in the order of the message: first the code, then the
        // level in one byte.
        int code = body.readInt32(), level = body.readInt8();
        if (Take(code) is not { } item)
        {
            return;
        }

        // Any difference from the old level counts as a level-up; without one, only the experience
        // title appears and no sound is played.
        bool isLevelUp = level != m_beforeLv;
        m_levelUp.Text = isLevelUp ? Texts.FORGE_LEVEL_UP : Texts.FORGE_REINFORCED;
        if (isLevelUp)
        {
            Sounds.PlaySE(PlaySE_ID.QuestClear);
        }

        _level.Show(m_beforeLv, level);
        Refresh(item);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ReinforceResultController(root)));

    /// <summary>
    /// The level line is not renewed here, since its value came with the answer. Lines whose values
    /// have not changed cost nothing, as BeforeAfter skips them.
    /// </summary>
    protected override void Refresh(ItemDataSet item)
    {
        for (int i = 0; i < _values.Length; i++)
        {
            _values[i].Line.Show(_before[i], _values[i].Read(item));
        }
    }
}
