using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The item before and after a reinforcement.</summary>
public sealed class ReinforceResultController : ForgeResultController
{
    public const string Path = "Reinforce/New/ReinforceResult";

    private readonly Label m_levelUp;
    private readonly BeforeAfter _level, _attack, _defence;
    private int m_beforeLv, m_statusBeforeAtk, m_statusBeforeDef;

    private ReinforceResultController(Node root) : base(root, "glyph_anvil")
    {
        m_levelUp = Window.Header.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        Flow lines = Window.Body.Column("Values", Sizes.Small).On(Ground.Well);
        _level = new(lines, Texts.FORGE_LEVEL, "Lv ");
        _attack = new(lines, Texts.MES_INDEX_REINFORCE_PARAM_ATK);
        _defence = new(lines, Texts.MES_INDEX_REINFORCE_PARAM_DEF);
    }

    public void Init(ReinforceWindowControl.Mode mode, ItemDataSet baseItem)
    {
        m_beforeLv = mode == ReinforceWindowControl.Mode.REINFORCE_DRESS_UP ? baseItem.nDressUpReinforceLv : baseItem.nReinforceLv;
        (m_statusBeforeAtk, m_statusBeforeDef) = (baseItem.GetEquipWeaponDmg(), baseItem.GetEquipArmorDef());
        Wait(baseItem);
    }

    public void ReinforceCommandResult(BinaryAdapter body)
    {
        int code = body.readInt32(), level = body.readInt8();
        if (Take(code) is not { } item)
        {
            return;
        }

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

    protected override void Refresh(ItemDataSet item)
    {
        _attack.Show(m_statusBeforeAtk, item.GetEquipWeaponDmg());
        _defence.Show(m_statusBeforeDef, item.GetEquipArmorDef());
    }
}
