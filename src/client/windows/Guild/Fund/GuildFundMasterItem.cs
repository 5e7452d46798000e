/*
 * Shows the steps of growth in a small window of its own. Register puts a template under Path, the
 * only place that calls the private constructor; after that, initialize must supply the title, the
 * number of steps bought and the steps themselves. BuildRow compares each row's place with
 * m_buyCount to find the one to highlight.
 */
using System.Runtime.CompilerServices;
using FundItemInfo = yxMobile.GuildFundAddCapacity.FundItemInfo;

namespace yxMobile;

/// <summary>All steps by which a guild can grow, with their prices. The last one that the guild has bought stands out.</summary>
public sealed class GuildFundMasterItem : WindowView
{
    public const string Path = "Guild2/GuildFundMasterItem";

    private const int ListHeight = 300;

    private readonly Label m_count;
    private readonly ItemList<(int Place, FundItemInfo Step)> _list;
    private int m_buyCount;

    private GuildFundMasterItem(Node root) : base(root.Window("", WindowSize.Small))
    {
        m_count = Window.Header.Text("Count", style: TextStyle.Title);
        _list = Window.Body.Column("Room").High(ListHeight).List<(int Place, FundItemInfo Step)>("Steps", BuildRow, Sizes.ShortRow);
        _list.EmptyText = Texts.GUILD_NOTHING_TO_BUY;
        Window.OnClose.Add(() => ZQUITools.DestroyGameObject(this));
    }

    /// <param name="num">How many steps the guild has.</param>
    public void initialize(string title, int num, IReadOnlyList<FundItemInfo> steps)
    {
        // Set before the list is shown, because the rows read it while they are filled.
        m_buyCount = num;
        (Window.Title!.Text, m_count.Text) = (title, $"{num}/{steps.Count}");
        // Places count from 1 to match num: with 2 of 5 steps bought the second row stands out,
        // and with 0 none does.
        _list.Show([.. steps.Index().Select(static step => (step.Index + 1, step.Item))]);
    }

    /// <summary>
    /// The runtime calls this when the module is initialized, so no other code has to register the
    /// template.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GuildFundMasterItem(root)));

    private Action<(int Place, FundItemInfo Step)> BuildRow(Flow row)
    {
        Label title = row.Text("Title").Grow();
        row.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>().currencyType = UIUtility.CurrencyType.MKORB_GUILD;
        Label price = row.Text("Price", style: TextStyle.Strong with { Weight = 900 });
        return step =>
        {
            title.Text = Texts.MES_INDEX_GUILD_FUND_BUY_COUNT.Replace("{0}", $"{step.Step.num}").Replace("{1}", $"{step.Step.maxNum}");
            price.Text = UIUtility.GetNumberInsertCommma(step.Step.price);
            // Both tones are set, so a row that is filled again does not keep an earlier
            // highlight.
            price.Toned(step.Place == m_buyCount ? Tone.Good : Tone.Main);
        };
    }
}
