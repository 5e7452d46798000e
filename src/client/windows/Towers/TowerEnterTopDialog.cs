/*
 * Opens the way into a tower with its name, the size of the party and the challenges left.
 * SetParam refreshes all of it before each showing, and the buttons answer through the base class.
 * Whether the player leads the party is not looked at here but by the window's control, after the
 * dialog has closed.
 */
using static yxMobile.CCMTowerEnterWindow;

namespace yxMobile;

/// <summary>The tower, and how many challenges are left today.</summary>
public sealed class TowerEnterTopDialog : TowerEnterConfirmDialogBase
{
    private readonly Label m_topTitle, m_topPartyLabel, m_topChallengeNum, m_topResetInfo;
    private readonly Button m_challengeButton;

    public TowerEnterTopDialog(Node window, Action<ConfirmResultId> closed) : base(window.Add("Top").Dialog("glyph_flag", ButtonKind.Reward), closed)
    {
        m_topTitle = Window.Body.Text("Title", style: TextStyle.Title, tone: Tone.Title).Aligned(Pivot.Centre);
        m_topPartyLabel = Window.Body.Text("Party").Aligned(Pivot.Centre);
        m_topChallengeNum = Window.Body.Column("Challenges").On(Ground.Well).Value("Left", Texts.TOWER_CHALLENGES);
        m_topResetInfo = Window.Body.Paragraph("Reset", style: TextStyle.Small, tone: Tone.Second).Aligned(Pivot.Centre);
        Window.Footer.Button("No", Texts.HINT_BACK).Cancels().OnClick.Add(TapNoButton);
        m_challengeButton = Window.Footer.Button("Challenge", "", ButtonKind.Yes);
        m_challengeButton.OnClick.Add(TapYesButton);
    }

    public void SetParam(TowerEnterInfoData tower)
    {
        m_topTitle.Text = tower.m_towerName;
        m_topPartyLabel.Text = Texts.MES_INDEX_TOWERENTER_PERSON.Replace("<NUM>", $"{tower.m_memberNum}");
        // A count of 0 or less hides the line rather than show a party of nobody.
        m_topPartyLabel.SetShown(tower.m_memberNum > 0);
        ShowChallenges(m_topChallengeNum, tower);
        m_topResetInfo.Text = ResetText(tower);
        // Exactly 1 member is worded as going alone, and any other count as going with a party.
        m_challengeButton.SetText(tower.m_memberNum == 1 ? Texts.MES_INDEX_TOWERENTER_ALONE : Texts.MES_INDEX_TOWERENTER_WITH_PARTY);
        // ChallengesLeft can fall below 0, so the test is for more than 0 and not for a difference
        // from 0.
        m_challengeButton.IsEnabled = tower.ChallengesLeft > 0;
    }
}
