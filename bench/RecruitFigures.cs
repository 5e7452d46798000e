using orvParty;
using Scenes;
using Scenes.Chat;
using yxMobile;

namespace Bench;

/// <summary>The list of recruitments with five hundred players who look for members. All of the processor's work, without drawing.</summary>
internal sealed class RecruitFigures : Measurement
{
    private const int Rows = 500;

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Sample.Open("ja");
        GameDataSet game = ChatSample.NewGame();
        game.m_partyRecruitManager.m_recruitList = [.. Enumerable.Range(0, Rows).Select(MakeRow)];
        PartyRecruitListControl window = ZQUITools.OpenPrefab(null, Template.Find(PartyRecruitListControl.Path))!.Get<PartyRecruitListControl>()!;
        FrameLoop.Run(1 / 60.0);
        Button goals = window.Node.FindBelow("SortGoal")!.Get<Button>()!;
        Tell("500 recruitments: opened and sorted by goal", Time(() => goals.OnClick.Run()), "ms", "< 10");
        Scene.Clear();
    }

    private static RecruitListInfo MakeRow(int number) => new()
    {
        m_recruitId = number + 1,
        m_recruitName = $"募集 {number * 71 % Rows}",
        m_recruitType = (PartyRecruitManager.RecruitType)(1 + number % 3),
        m_zoneId = number * 37 % Rows,
        m_zoneName = "ファーンホローの草原",
        m_recruitConditionFlags = (PartyRecruitManager.RecruitConditionFlag)(1 + 16 * (number % 7)),
        m_comment = "のんびり いきましょう",
        m_memberNum = 1 + number % 3,
    };
}
