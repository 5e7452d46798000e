/*
 * Fills a dialog with the names of all extra values in a table, dimming those the given item
 * cannot get. The window is made through the template registered under Path; Init then fills it,
 * and SetResultEndCallback must be called before the player closes it. RulesOf picks the table and
 * the set of bonuses, for garments from one window and for other items from another.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Lists the extra values that reinforcement can give an item.</summary>
public sealed class ReinforceAdditionalParamListWindow : WindowView
{
    public const string Path = "Reinforce/ReinforceAdditionalParamListWindow";

    private const int MostHeight = 300, LineHeight = 32, Columns = 2;

    private readonly Label _message;
    private readonly ScrollColumn _list;
    private Action? m_resultEndCallback;

    private ReinforceAdditionalParamListWindow(Node root) : base(root.Dialog("glyph_anvil", ButtonKind.Plain))
    {
        _message = Window.Body.Paragraph("Message", style: TextStyle.Strong);
        _list = Window.Body.ScrollColumn("Values");
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(OnClickYes);
    }

    /// <summary>All values that there are; those that this item cannot get are dim.</summary>
    public void Init(ItemDataSet item)
    {
        _message.Text = FormatTextCodeToUICode.ConvertToUICode(Texts.MES_INDEX_REINFORCE_LOTTERY_LIST_DESC.Replace("<ITEMNAME>", item.getName()));
        (ReinforceRandomParameterInfoDataSet? table, int? set) = RulesOf(item);
        // Without a set, or with an id the table does not know, this is null and every name comes
        // out dim.
        ReinforceRandomParameterInfoDataSet.RandomBonusInfo? possible = set is { } id ? table?.GetRandomBonusInfo(id) : null;
        _list.Content.Clear();
        Flow grid = _list.Content.Grid(Columns, "Grid");
        foreach (int status in table?.dispStatusIdList ?? [])
        {
            // The body runs only when there is a table, hence the "!".
            grid.Text("Value", table!.GetStatusDispName(status), tone: possible?.GetParam(status) is null ? Tone.Disabled : Tone.Main).Grow();
        }

        // Rounds up, so 5 values need (5 + 1) / 2 = 3 lines, 96 units before the margin. From 10
        // lines on the height stops at 300 and the rest is scrolled.
        int lines = ((table?.dispStatusIdList.Count ?? 0) + Columns - 1) / Columns;
        _list.High(Math.Min(lines * LineHeight + Sizes.Wide, MostHeight));
        _list.ToTop();
    }

    public void SetResultEndCallback(Action callback) => m_resultEndCallback = callback;

    public void OnClickYes()
    {
        // The callback runs first, while the window still exists.
        m_resultEndCallback?.Invoke();
        Scene.Destroy(Node);
    }

    /// <summary>
    /// Runs when the module is loaded, so the path is known before any code here asks for the
    /// template.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ReinforceAdditionalParamListWindow(root)));

    /// <summary>
    /// Garments find their set by nDressUpRank, other items by nRareId. Set is null when there is
    /// no setting for it.
    /// </summary>
    private static (ReinforceRandomParameterInfoDataSet? Table, int? Set) RulesOf(ItemDataSet item)
    {
        return item.isDressUpFlag()
            ? (Game.m_dressUpReinforceWindow.RandomParamInfoDataSet, Game.m_dressUpReinforceWindow.getReinforceSettingDataSet(item.nDressUpRank)?.m_randomBonusId)
            : (Game.m_reinforceWindow.RandomParamInfoDataSet, Game.m_reinforceWindow.getReinforceSettingDataSet(item.nRareId)?.m_randomBonusId);
    }
}
