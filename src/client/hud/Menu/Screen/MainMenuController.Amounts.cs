/*
 * Builds and refreshes the money, the drop count and the banner of the draws in the main menu. The
 * Build methods create the widgets and hand back the labels, and the Show methods fill them from
 * Game. ShowMoney and ShowDropInfo remember the values last shown and touch the labels only when
 * one differs, so repeated calls cost little. Guidance, seen through m_checkTutorial, hides the
 * banner and keeps the money dialog shut.
 */
using System.Globalization;

namespace drawLib;

/// <summary>The player's money, and how many hunts still bring drops.</summary>
public sealed partial class MainMenuController
{
    private const int MoneyHeight = Sizes.SmallButton, BannerHeight = 70;
    /// <summary>
    /// Each column brings one gap and the last gap is taken off: 3 columns of 100 with gaps of 8
    /// would give 3 * 108 - 8 = 316.
    /// </summary>
    private const int BannerWidth = Columns * (MainMenuIcon.TileWidth + Sizes.Base) - Sizes.Base; // as the rows above it

    private readonly Label m_miniKXLabel, m_miniKorbLabel, m_dropRank, m_dropNow, m_dropMax;
    private readonly Gacha2Banner m_gachaBanner;
    private MainMenuDialog? m_dialog;

    // What the labels show.
    private (long Kx, long Korb) _money = (-1, -1);
    /// <summary>
    /// Starts at -1 so that the first real values, even zeros, count as a change and fill the
    /// labels.
    /// </summary>
    private (int Rank, int Max, float Now) _drops = (-1, -1, -1);

    /// <summary>With at most two decimals, and none that is 0 at the end.</summary>
    public static string FormatKillCount(float count) => count.ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>
    /// Does nothing while an earlier dialog is still live, so repeated clicks don't stack windows.
    /// </summary>
    public void OnOpenMiniKorbConfirmDialog()
    {
        if (!m_dialog.Live() && !m_checkTutorial)
        {
            m_dialog = MainMenuDialog.CreateWindow(Node);
        }
    }

    /// <summary>For the banner of the draws.</summary>
    public void TapGachaBanner()
    {
        OnMenuOff();
        Game.openGacha2Window(fromBanner: true);
    }

    /// <summary>
    /// The row starts hidden, and ShowGachaBanner finds it again by the name "GachaBanner", so both
    /// places must use the same name.
    /// </summary>
    private Gacha2Banner BuildGachaBanner()
    {
        Flow place = Window.Body.Row("GachaBanner").Holding(Pivot.Centre);
        place.Clickable().OnClick.Add(TapGachaBanner);
        var banner = new Gacha2Banner(place, BannerWidth, BannerHeight);
        place.SetShown(false);
        return banner;
    }

    /// <summary>Where the server has such draws, and names one of them. Guided players have other things to do.</summary>
    private void ShowGachaBanner()
    {
        bool shows = Game is { enableBoxGacha: true, m_menuGachaBannerInfo: not null, m_deadProc: false } && !m_checkTutorial;
        Window.Body.Node.Child("GachaBanner")!.Active = shows;
        // A hidden banner is given null, so it doesn't keep the info of an earlier draw.
        m_gachaBanner.SetGachaBannerInfo(Gacha2Banner.BannerType.Banner, shows ? Game.m_menuGachaBannerInfo : null);
    }

    /// <summary>
    /// The order of the calls is the order in the row. The three value labels have no text until
    /// ShowDropInfo runs.
    /// </summary>
    private static (Label Rank, Label Now, Label Max) BuildDropInfo(Flow row)
    {
        row.Text("RankCaption", Texts.MAIN_MENU_RANK, TextStyle.Small, Tone.Second);
        Label rank = row.Text("Rank");
        row.Text("DropCaption", Texts.MAIN_MENU_DROPS, TextStyle.Small, Tone.Second);
        return (rank, row.Text("Now"), row.Text("Max"));
    }

    private (Label Kx, Label Korb) BuildMoney(Flow header)
    {
        // Without a click action the purse is plain: other ground, no information glyph and not
        // clickable.
        Label Purse(string name, UIUtility.CurrencyType currency, Action? click)
        {
            Flow purse = header.Row(name, Sizes.Small).On(click is null ? Ground.Well : Ground.Row).Padded(Sizes.Base, 0).High(MoneyHeight);
            purse.Icon("Coin", UIUtility.GetCurrencyInfo(currency)!.spriteName, Sizes.LargeCoin);
            Label amount = purse.Text("Amount", "0", TextStyle.Strong with { Weight = 900 }, Tone.Title);
            if (click is not null)
            {
                purse.Glyph("More", "glyph_information", Tone.Second);
                purse.Clickable().OnClick.Add(click);
            }
            return amount;
        }

        // The tuple is evaluated from left to right, which puts Kx before Korb in the header.
        return (Purse("Kx", UIUtility.CurrencyType.MKX_POINT_PAID, null), Purse("Korb", UIUtility.CurrencyType.MKORB_TOTAL, OnOpenMiniKorbConfirmDialog));
    }

    private void ShowMoney()
    {
        (long Kx, long Korb) money = (Game.m_myStatus.miniKxPoint.total, Game.m_myStatus.miniKorb.total);
        if (_money != money)
        {
            _money = money;
            m_miniKXLabel.Text = UIUtility.GetNumberInsertCommma(money.Kx);
            m_miniKorbLabel.Text = UIUtility.GetNumberInsertCommma(money.Korb);
        }
    }

    private void ShowDropInfo()
    {
        PlayerDataSet me = Game.m_myStatus;
        (int Rank, int Max, float Now) drops = (me.userRankId, me.dropLimitKillMax, me.monsterKillCount);
        // One changed value rewrites all three labels, since the tone of the count depends on the
        // maximum too.
        if (_drops != drops)
        {
            _drops = drops;
            m_dropRank.Text = $"{drops.Rank}";
            m_dropMax.Text = $"/ {drops.Max}";
            // The tone compares the unrounded count: 99.999 of 100 reads "100" but keeps the main
            // tone, and turns bad only at 100 itself.
            m_dropNow.Toned(drops.Now >= drops.Max ? Tone.Bad : Tone.Main).Text = FormatKillCount(drops.Now);
        }
    }
}
