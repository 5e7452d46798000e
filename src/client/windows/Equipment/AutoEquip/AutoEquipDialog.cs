using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks whether to put on an item, and shows what it would change. It stands beside the character, who stays in view.</summary>
public sealed class AutoEquipDialog : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/AutoEquipDialog";

    private const int Width = 440, BesideCharacter = 320;

    private readonly Flow _offer;

    private AutoEquipDialog(DialogFrame frame)
    {
        Window = frame;
        frame.Width = Width;
        _offer = Flow.RowOn(frame.Middle, "Offer", Sizes.Wide).On(Ground.Chosen).Padded(Sizes.Wide, Sizes.Hair);
        _offer.Node.LocalPosition = new(0, -Sizes.Small, 0);
        SetButtonText(0, Texts.AUTO_EQUIP_WEAR);
        SetButtonText(1, Texts.AUTO_EQUIP_LATER);
    }

    public static AutoEquipDialog CreateWindow()
    {
        AutoEquipDialog dialog = Open<AutoEquipDialog>(Path);
        dialog.SetPosition(new(BesideCharacter, 0, 0));
        return dialog;
    }

    /// <summary>Tells the character's own values, as the field display has them: of each that the item itself changes.</summary>
    /// <param name="picture">The item's sprite.</param>
    /// <param name="worn">What the item takes the place of; null for nothing.</param>
    public void ShowOffer(AutoEquipInfoList.AutoEquipInfo offer, string picture, ItemDataSet? worn, ItemDataSet item)
    {
        _offer.Clear();
        _offer.Icon("Item", picture, Sizes.Slot);
        Flow changes = _offer.Grid(columns: 4);
        if (offer.m_oldWeaponDamage != offer.m_newWeaponDamage)
        {
            AddChange(changes, Texts.AUTO_EQUIP_ATTACK, PlayerDataSet.StatusId.ATK, worn, item);
        }
        if ((worn?.GetEquipMagicDmg() ?? 0) != item.GetEquipMagicDmg())
        {
            AddChange(changes, Texts.MES_INDEX_REINFORCE_PARAM_MATK, PlayerDataSet.StatusId.MATK, worn, item);
        }
        if (offer.m_oldArmorDef != offer.m_newArmorDef)
        {
            AddChange(changes, Texts.AUTO_EQUIP_DEFENCE, PlayerDataSet.StatusId.DEF, worn, item);
        }
        _offer.Arrange();
        Window!.MiddleHeight = _offer.Widget.Height + Sizes.Group;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new AutoEquipDialog(root.LooseQuestion("glyph_shield", ButtonKind.Reward, ButtonKind.Yes, ButtonKind.Plain))));

    /// <summary>It comes when the field is free: a second press on the key that closed a window is no answer.</summary>
    protected override void TurnedOn()
    {
        const float SecondPress = 0.5f;
        base.TurnedOn();
        KeyGuard = SecondPress;
    }

    private static void AddChange(Flow table, string caption, PlayerDataSet.StatusId value, ItemDataSet? worn, ItemDataSet item)
    {
        int before = Game.m_myStatus.GetValue(value), after = CalcStatusUtil.GetStatusPreview(value, Game.m_myStatus, worn, item);
        if (before == after)
        {
            return;
        }
        Tone tone = after > before ? Tone.Good : Tone.Bad;
        table.Text("Caption", caption, tone: Tone.Second);
        table.Text("Before", $"{before:#,0}");
        table.Glyph("Arrow", "glyph_arrow-right", tone);
        table.Text("After", $"{after:#,0}", TextStyle.Title, tone);
    }
}
