using drawLib;
using orvParty;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Parties;

/// <summary>Parties that look for members: search, join with a password, get ready and depart; then one of the player's own.</summary>
public sealed class RecruitingDemo : PlayDemo
{
    protected override string Language => Sample.Language;

    private GameDataSet Game => Play.Game;

    private PartyRecruitManager Recruits => Game.m_partyRecruitManager;

    private PartyRecruitListControl List => Game.m_partyRecruitWindow.View!;

    private static PartyRecruitRegisterControl Form => Playthrough.Find<PartyRecruitRegisterControl>()!;

    protected override void Steps()
    {
        Act("the challenges, from the quests", () =>
        {
            Game.openAdventureNoteWindow();
            Play.Run(0.6);
            Game.m_adventureNoteWindow.OnClickFooter(QuestFooterIcon.FooterIndex.Tower);
            Play.Run(0.6);
        });
        Act("and back", () =>
        {
            Play.Click(Playthrough.Find<FinderController>()!.Window.BackButton!.Node);
            Play.Run(0.6);
        });
        Check("the quests are open again", () => Game.m_adventureNoteWindow.isOpenLayer());
        Act("the list", () =>
        {
            Play.BackToField();
            Play.OpenMenu();
            Play.ClickEntry(PartyDemo.PartyMenu);
            Play.ClickEntry(MenuIds.PartyRecruit);
            Play.Until(() => Recruits.m_recruitList?.Length > 3, seconds: 10);
            Play.Run(0.6);
        });
        Act("by goal", () => Click("SortGoal"));
        Act("what kind", () => Click("Search"));
        Act("the towers", () =>
        {
            Playthrough.Find<PartyRecruitSearchControl>()!.Node.FindBelow("Type")!.GetBelow<ZQUIPopupList>()!.value =
                PartyRecruitManager.getTypeLabel(PartyRecruitManager.RecruitType.RECRUIT_TYPE_TOWER);
            Play.Run(0.4);
        });
        Act("found", () =>
        {
            Click("ByCondition");
            Play.Until(() => Recruits.m_recruitList?.Length == 1, seconds: 10);
            Play.Run(0.4);
        });
        Act("all about it", () =>
        {
            Row(0);
            UntilModels(1);
        });
        Act("the tower", () => Click("TowerInfo"));
        Act("join?", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
            Click("Invite");
        });
        Act("the password", () => Press(0));
        Act("a member", () =>
        {
            RawInput.InjectText("lamp");
            Play.Run(0.3);
            Click("Yes");
            Play.Until(() => Recruits.m_myRecruitInfo?.m_members.Length == 2, seconds: 10);
            UntilModels(2);
        });
        Act("a member's status", () => PartyDemo.Card(Play, 1));
        Act("back at the recruitment", () =>
        {
            PartyDemo.Back(Play);
            UntilModels(2);
        });
        Act("ready", () =>
        {
            Click("MemberReady");
            Play.Until(() => Recruits.m_myRecruitInfo!.IsWarpSet, seconds: 20);
            Play.Run(0.4);
        });
        Act("on the way together", () =>
        {
            Play.Until(() => Recruits.m_myRecruitId == 0, seconds: 20);
            Play.Until(() => Game.m_zoneId == 20);
            Play.UntilInWorld();
            Play.Run(2);
        });
        Check("a party in the harbour", () => Game.getPartyAllMemberNum() == 2);
        Act("a recruitment of one's own", () =>
        {
            Play.OnServer(static me => Party.Of(me)!.Remove(me));
            Play.Until(() => Game.getPartyAllMemberNum() == 0, seconds: 10);
            Play.OpenMenu();
            Play.ClickEntry(PartyDemo.PartyMenu);
            Play.ClickEntry(MenuIds.PartyRecruit);
            Play.Until(() => Recruits.m_recruitList?.Length > 3, seconds: 10);
            Play.Run(0.4);
            Click("Register");
        });
        Act("a level, or rather not", () =>
        {
            Play.Click(Form.Node.FindBelow("LvMax")!);
            RawInput.InjectText("9");
            Play.Run(0.2);
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
        });
        Check("the form is as it was", () => Form.value.m_lvFilterMax == 6 && Form.Node.FindBelow("LvMax")!.Get<TextInput>() is { Value: "6", IsSelected: false });
        Act("a comment too long", () => Write("CommentField", "あいうえおかきくけこさしすせそたちつてと"));
        Check("it was cut", () => Form.value.m_comment == "あいうえおかきくけこさしすせそた");
        Act("look for members?", () => Click("Register", last: true));
        Act("they come", () =>
        {
            Press(0);
            Play.Until(() => Recruits.m_myRecruitInfo is { m_warpReady: false, m_members.Length: 3 }, seconds: 30);
            UntilModels(3);
        });
        Act("nobody else", () =>
        {
            Switch();
            Play.Until(() => Recruits.m_myRecruitInfo!.m_recruitState == PartyRecruitManager.RecruitState.RECRUIT_STATE_STOPPED, seconds: 10);
            Play.Run(0.4);
        });
        Act("or perhaps one more", () =>
        {
            Switch();
            Play.Until(() => Recruits.m_myRecruitInfo!.m_recruitState == PartyRecruitManager.RecruitState.RECRUIT_STATE_REQUESTED, seconds: 10);
            Play.Run(0.4);
        });
        Act("a name that is not allowed", () =>
        {
            Click("Edit");
            Write("NameField", "Darn boars");
            Click("Register", last: true);
            Press(0);
            Play.Until(static () => Playthrough.Find<ResizableConfirmDialog>() is not null, seconds: 10);
            Play.Run(0.4);
        });
        Act("another one", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
            Write("NameField", "Moths");
            Click("Register", last: true);
            Press(0);
            Play.Until(() => Recruits.m_recruitList?.Any(static row => row.m_recruitName == "Moths") == true, seconds: 10);
            Play.Press(KeyCode.Escape); // the form stays until then
            Play.Run(0.6);
        });
        Act("all are ready", () =>
        {
            Row(Array.FindIndex(Recruits.m_recruitList!, static row => row.m_recruitName == "Moths"));
            Click("MemberReady");
            Play.Until(() => Recruits.m_myRecruitInfo!.m_warpReady, seconds: 30);
            Play.Run(0.6);
        });
        Act("go with three?", () => Click("OwnerReady"));
        Act("in the field", () =>
        {
            Press(0);
            Play.Until(() => Game.getPartyAllMemberNum() == 3, seconds: 30);
            Play.Run(1);
        });
        Check("its page has ended, though nobody had to travel", () => Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
        Act("company for a quest?", () =>
        {
            Play.OnServer(static me =>
            {
                Party.Of(me)!.Remove(me);
                Quests.Take(me, Quest.Find(303));
            });
            Play.Until(() => Game.getPartyAllMemberNum() == 0, seconds: 10);
            Game.openAdventureNoteWindowFromMainMenu();
            Play.Until(static () => Matching() is not null, seconds: 10);
            Play.Run(0.6);
            Play.Click(Matching()!.Node);
            Play.Run(0.5);
        });
        Act("found at once", () =>
        {
            Press(0);
            Play.Until(() => Recruits.m_myRecruitInfo?.m_questId == 303, seconds: 10);
            Play.Run(0.6);
        });
        Check("nobody waits any more", () => !Game.m_partyRecruitRequestWaitWindow.isOpenLayer() && Recruits.isRecruitingQuest(303));
    }

    /// <summary>The button of the quest list that looks for companions.</summary>
    private static Button? Matching()
    {
        List<Button> buttons = [];
        UiRoot.Current!.Node.CollectBelow(buttons);
        return buttons.Find(static button => button.Node.Name == "Matching" && button is { IsOn: true, IsEnabled: true });
    }

    private void UntilModels(int count)
    {
        Play.Until(() =>
        {
            List<CharaViewRenderPanel> models = [];
            UiRoot.Current!.Node.CollectBelow(models);
            return models.Count(static model => model.getViewModel()?.isModelAndTextureCreated() == true) == count;
        }, seconds: 20);
        Play.Run(0.6);
    }

    private void Click(string name, bool last = false)
    {
        List<Button> buttons = [];
        List.Node.CollectBelow(buttons);
        buttons = buttons.FindAll(button => button.Node.Name == name && button.IsOn);
        Play.Click((last ? buttons[^1] : buttons[0]).Node);
        Play.Run(0.5);
    }

    /// <summary>The owner's: whether more members are looked for.</summary>
    private void Switch()
    {
        Play.Click(Playthrough.Find<PartyRecruitDetailWindowControl>()!.Node.FindBelow("Recruiting")!.GetBelow<Toggle>()!.Node);
        Play.Run(0.2);
    }

    private void Write(string field, string text)
    {
        TextInput input = Form.Node.FindBelow(field)!.Get<TextInput>()!;
        input.Set(text, notify: false);
        input.OnSubmit.Run();
        Play.Run(0.3);
    }

    /// <summary>An answer of the question that is open.</summary>
    private void Press(int answer)
    {
        Play.Click(Playthrough.Find<ResizableYesOrNoDialog>()!.Node.FindBelow($"Btn{answer}")!);
        Play.Run(0.6);
    }

    private void Row(int row)
    {
        List<PartyRecruitListElement> rows = [];
        List.Node.CollectBelow(rows);
        Play.Click(rows[row].Node);
        Play.Run(0.5);
    }
}
