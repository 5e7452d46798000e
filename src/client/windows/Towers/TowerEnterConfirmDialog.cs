/*
 * Lays out the price of the next challenge for one member and for the whole party beside the
 * player's own money. SetParam works these out anew from the tower's data each time before the
 * dialog is shown, and decides whether the way in can be pressed. Yes and No answer through the
 * base class, while the list button calls showList and gives no answer.
 */
using static yxMobile.CCMTowerEnterWindow;

namespace yxMobile;

/// <summary>What the next challenge costs the party, and whether the player can pay for it.</summary>
public sealed class TowerEnterConfirmDialog : TowerEnterConfirmDialogBase
{
    private const string Coin = "ICO_MONEY_KORB";

    private readonly Label m_topTitle, m_resetInfo, m_challengeNum, m_unitPrice, m_personNum, m_totalPrice, m_funds;
    private readonly Button m_challengeButton;

    public TowerEnterConfirmDialog(Node window, Action<ConfirmResultId> closed, Action showList)
        : base(window.Add("Confirm").Dialog("glyph_flag", ButtonKind.Reward, width: 520), closed)
    {
        m_topTitle = Window.Body.Paragraph("Title", style: TextStyle.Title, tone: Tone.Title).Aligned(Pivot.Centre);
        Flow values = Window.Body.Column("Values", Sizes.Small).On(Ground.Well);
        m_challengeNum = values.Value("Left", Texts.TOWER_CHALLENGES);
        m_unitPrice = values.Value("Price", Texts.TOWER_FEE, coin: Coin);
        m_personNum = values.Value("Members", Texts.TOWER_MEMBERS);
        m_totalPrice = values.Value("Total", Texts.TOWER_TOTAL, coin: Coin);
        m_funds = values.Value("Funds", Texts.GUILD_OWN_MONEY, coin: Coin);
        m_resetInfo = Window.Body.Paragraph("Reset", style: TextStyle.Small, tone: Tone.Second).Aligned(Pivot.Centre);
        Window.Footer.Button("No", Texts.HINT_BACK).Cancels().OnClick.Add(TapNoButton);
        Window.Footer.Button("List", Texts.TOWER_ALL_FEES).OnClick.Add(showList);
        m_challengeButton = Window.Footer.Button("Enter", Texts.TOWER_ENTER, ButtonKind.Yes);
        m_challengeButton.OnClick.Add(TapYesButton);
    }

    public void SetParam(TowerEnterInfoData tower)
    {
        // NextFee gives -1 when no price covers the next challenge, which is why a negative price
        // is logged.
        long funds = Game.m_myStatus.m_miniKorb.total, price = tower.NextFee();
        if (price < 0)
        {
            Log.Error($"TowerEnterConfirmDialog:SetParam() invalid price:{price}");
        }

        // The player's money is measured against the fee of all members together: at 500 each, 4
        // members make 2000.
        long total = price * tower.m_memberNum;
        m_topTitle.Text = Texts.MES_INDEX_TOWERENTER_CONFIRM.Replace("<NAME>", tower.m_towerName);
        ShowChallenges(m_challengeNum, tower);
        m_resetInfo.Text = ResetText(tower);
        m_unitPrice.Text = UIUtility.GetNumberInsertCommma(price);
        m_personNum.Text = Texts.MES_INDEX_TOWERENTER_PERSON.Replace("<NUM>", $"{tower.m_memberNum}");
        m_totalPrice.Text = UIUtility.GetNumberInsertCommma(total);
        m_funds.Text = UIUtility.GetNumberInsertCommma(funds);
        // Money equal to the total is enough: with a total of 2000, 2000 opens the button and 1999
        // does not. No challenge left closes it, however much money there is.
        m_challengeButton.IsEnabled = tower.ChallengesLeft > 0 && funds >= total;
        // The tone follows the button, so the money is also marked bad when only the challenges
        // have run out.
        m_funds.Toned(m_challengeButton.IsEnabled ? Tone.Main : Tone.Bad);
    }
}
