using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Parties;

/// <summary>A party with made-up players: invite, be invited, decline, follow, send away and leave.</summary>
public sealed class PartyDemo : PlayDemo
{
    internal const int PartyMenu = 0x30D00;

    protected override string Language => Sample.Language;

    private GameDataSet Game => Play.Game;

    protected override void Steps()
    {
        Act("the purposes", OpenPurposes);
        Check("they say who is invited", () => Game.m_partyInviteWindow.View!.m_optionLabel.Text.Contains(Nearest().Name.En));
        Act("one comes along", () =>
        {
            Row(Game.m_partyInviteWindow.View!, 1);
            Play.Until(() => Game.getPartyAllMemberNum() == 2, seconds: 10);
            Play.Run(2);
        });
        Check("the field shows the companion", () => MainScreen.Instance!.partyStatus[0].Node.Active && Game.m_partyLeaderId == Game.m_myCharacterId);
        Act("an invitation to decline", () =>
        {
            OnServer(static me => Party.Of(me)!.Remove(me));
            Play.Until(() => Game.getPartyAllMemberNum() == 0, seconds: 10);
            Invite();
        });
        Act("the question", () =>
        {
            Play.Click(Scene.Find("PartyRequest")!);
            Play.Run(0.5);
        });
        Act("declined", () =>
        {
            Play.Click(Playthrough.Find<ResizableYesOrNoDialog>()!.Node.FindBelow("Btn1")!);
            Play.Run(1);
        });
        Check("nobody came", () => !Game.m_PartyManageInfo.isInviteRequest() && Game.getPartyAllMemberNum() == 0);
        Act("called to a boss fight", () =>
        {
            OnServer(static me => new BossCallCommand().Run(me, ""));
            Play.Until(() => Game.m_PartyManageInfo.isInviteRequest(), seconds: 10);
            Play.Run(0.5);
        });
        Act("help out?", () =>
        {
            Play.Click(Scene.Find("RaidPartyRequest")!);
            Play.Run(0.5);
        });
        Act("not now", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Check("the call waits", () => Game.m_PartyManageInfo.isInviteRequest() && !Game.m_partyWindow.isOpenLayer());
        Act("no longer needed", () =>
        {
            OnServer(static me => new BossCallCommand().Run(me, ""));
            Play.Until(() => !Game.m_PartyManageInfo.isInviteRequest(), seconds: 10);
        });
        Act("accepted", () =>
        {
            Invite();
            Play.Click(Scene.Find("PartyRequest")!);
            Play.Run(0.5);
            Play.Click(Playthrough.Find<ResizableYesOrNoDialog>()!.Node.FindBelow("Btn0")!);
            Play.Until(() => Game.getPartyAllMemberNum() == 2, seconds: 10);
            OnServer(static me => Party.Join(me, SmallTalk.Around(me).First(static one => Party.Of(one) is null)));
            Play.Until(() => Game.getPartyAllMemberNum() == 3, seconds: 10);
            Play.Run(1);
        });
        Act("the party", () =>
        {
            Menu(MenuIds.PartyMembers);
            Play.Until(() => Models().Count == 3, seconds: 20);
            Play.Run(1);
        });
        Act("a member's status", () => Card(Play, 1));
        Act("and back", () => Back(Play));
        Check("the party shows again", () => Game.m_partyWindow.isOpenLayer());
        Act("a call", () =>
        {
            Play.BackToField();
            Menu(MenuIds.PartyPhrases);
        });
        Act("it is heard", () => Row(Game.m_partyFixedChatWindow.View!, 3));
        Check("the party was told", () => Game.m_MessageWindow.getUnreadMessageNum(CMessageWindow.MESSAGETYPE_PARTY, null) >= 0 && !Game.m_partyFixedChatWindow.isOpenLayer());
        Act("who has to go", () => Menu(MenuIds.PartyRemove));
        Act("really?", () => Row(Game.m_partyRemove.View!, 0));
        Act("sent away", () =>
        {
            Play.Click(Playthrough.Find<DialogWindow>()!.Paper.Answers[0].Node);
            Play.Until(() => Game.getPartyAllMemberNum() == 2, seconds: 10);
            Play.Run(1);
        });
        Act("a farewell", () => Menu(MenuIds.PartyLeave));
        Act("alone again", () =>
        {
            Row(Game.m_partyLeaveWindow.View!, 0);
            Play.Until(() => Game.getPartyAllMemberNum() == 0, seconds: 10);
            Play.Run(0.5);
        });
        Act("a quick party", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
            Menu(MenuIds.AutoParty);
        });
        Act("two come", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Until(() => Game.getPartyAllMemberNum() == 3, seconds: 10);
            Play.Run(1);
        });
    }

    /// <summary>Opens the status of a member, from a party or a recruitment.</summary>
    internal static void Card(Playthrough play, int place)
    {
        List<PartyMemberElement> cards = [];
        UiRoot.Current!.Node.CollectBelow(cards);
        play.Click(cards[place].Node);
        play.Until(() => play.Game.m_PlayerStatusWindow.View is not null);
        play.Run(1);
    }

    internal static void Back(Playthrough play)
    {
        play.Click(play.Game.m_PlayerStatusWindow.View!.Window.BackButton!.Node);
        play.Run(1);
    }

    private static List<CharaViewRenderPanel> Models()
    {
        List<CharaViewRenderPanel> models = [];
        UiRoot.Current!.Node.CollectBelow(models);
        return models.FindAll(static model => model.getViewModel()?.isModelAndTextureCreated() == true);
    }

    /// <summary>A click chooses the nearest player, and another one opens the status. From there the invitation begins.</summary>
    private void OpenPurposes()
    {
        Traveller other = Nearest();
        Play.JumpTo(other.Position - new Vector3(30, 0, 50));
        Play.Until(() => Play.Objects.getObject(other.Group, other.Id)?.m_sprite?.isModelCreatedAll() == true);
        for (int click = 0; click < 2 && !Game.m_PlayerStatusWindow.isOpenLayer(); click++)
        {
            Play.Click(Play.Objects.getObject(other.Group, other.Id)!);
            Play.Run(0.4);
        }
        Play.Until(() => Game.m_PlayerStatusWindow.View is not null);
        Play.Run(0.5);
        Click(Game.m_PlayerStatusWindow.View!, "Party");
        Play.Until(() => Game.m_partyInviteWindow.View is not null, seconds: 10);
        Play.Run(0.5);
    }

    private Traveller Nearest() => Play.OnServer(static me => me.Zone.All.OfType<Traveller>().MinBy(me.Distance)!);

    private void OnServer(Action<Character> change) => Play.OnServer(change);

    private void Invite()
    {
        OnServer(static me => new InviteCommand().Run(me, ""));
        Play.Until(() => Game.m_PartyManageInfo.isInviteRequest(), seconds: 10);
        Play.Run(0.5);
    }

    private void Menu(int entry)
    {
        Play.OpenMenu();
        Play.ClickEntry(PartyMenu);
        Play.ClickEntry(entry);
        Play.Run(0.3);
    }

    private void Row(WindowView view, int row)
    {
        List<ZQUIVrItem> rows = [];
        view.Node.CollectBelow(rows);
        Play.Click(rows.First(one => one.ItemIndex == row).Node.GetBelow<Button>()!.Node);
        Play.Run(0.5);
    }

    private void Click(Component view, string name)
    {
        List<Button> buttons = [];
        view.Node.CollectBelow(buttons);
        Play.Click(buttons.First(button => button.Node.Name == name).Node);
        Play.Run(0.4);
    }
}
