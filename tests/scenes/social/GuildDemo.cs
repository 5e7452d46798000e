/*
 * Takes a guild through its whole life by way of the client's windows: founding, inviting, roles,
 * icon, fund, purchases and disbanding, then joining and leaving another one. Free is the made-up
 * player who gets invited, promoted and sent away, and Own reads the player's guild on the server
 * for the checks. Steps must run in order, since the second member has to join before roles can
 * change and has to go before the guild can be disbanded. OpenGuild, Write and ChooseIcon bundle
 * the clicks that recur or need outside help.
 */
using Scenes.Menu;
using Scenes.Shops;
using Server;
using yxMobile;

namespace Scenes.Social;

/// <summary>A player founds a guild, invites, changes roles, pays in, buys, and ends it.</summary>
public sealed class GuildDemo : ShopPlay
{
    private const int People = 0x30800, GuildEntry = 0x130000;

    /// <summary>A made-up player without a guild.</summary>
    private Being Free => Play.OnServer(static me => SmallTalk.Around(me).First(static one => one.Name.En == "Bert"));

    /// <summary>The character and the account.</summary>
    private string ListedName => $"{Free.Name.En}[{Free.Name.En}]";

    /// <summary>
    /// Asked anew at each use, so it shows the current state. Valid only from founding to
    /// disbanding; outside that there may be no guild, and the use of its members would throw.
    /// </summary>
    private Guild Own => Play.OnServer(static me => Guilds.Of(me)!);

    protected override void Steps()
    {
        Act("without a guild", () =>
        {
            Play.OnServer(static me => me.Belongings.Grant(new(Korb: 2000, Kx: 60)));
            OpenGuild();
        });
        Act("one press leaves it", () =>
        {
            Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Check("for the menu", () => Play.Game.m_exclusiveLayer is null);
        Act("and opens it anew", () =>
        {
            // Clears whatever the Escape left open, so that OpenMenu starts from the field.
            Play.BackToField();
            OpenGuild();
        });
        // The empty name brings a notice, which the next step closes with Btn0 before it writes.
        Act("a name is missing", () => Click("Create"));
        Act("a new guild", () =>
        {
            Click("Btn0");
            // The brackets must survive: the check expects the name back unchanged.
            Write("Name", "Night [-] Owls");
            Write("Comment", "We play late.");
            Click("Create");
        });
        Act("founded", () =>
        {
            Click("Decide");
            Play.Run(1);
        });
        // Founding costs Kx: 60 were granted at the start and 40 are left.
        Check("it is the player's", () => Play.Game.m_myStatus.guildName == "Night [-] Owls" && Play.Game.m_myStatus.m_miniKxPoint.total == 40);
        Act("another player", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
            Play.BackToField();
            Play.Game.openPlayerStatusWindow(Free.Id, forcedOffline: false);
            Play.Run(1);
        });
        Act("join us?", () => Click("Guild"));
        Act("invited", () => Click("Btn0"));
        Act("they come", () =>
        {
            // The invited one answers in their own time, so the wait is for the server's member
            // count and not for a window.
            Play.Until(() => Own.Members.Count == 2);
            Play.Run(0.5);
        });
        Act("the own guild", () =>
        {
            Click("Btn0");
            OpenGuild();
        });
        Act("a new introduction", () =>
        {
            Click("Edit");
            Play.Press(KeyCode.Return);
            Widgets.Hand.Type("Bring a lamp.");
            Play.Run(0.3);
        });
        Act("saved", () => Click("EditDecide"));
        Check("with its line break", () => Own.Comment.En == "We play late.@nBring a lamp.");
        Act("an icon from the portal", () =>
        {
            Click("Btn0");
            ChooseIcon();
            // The new icon reaches the client only after the page was visited and the focus came
            // back.
            Play.Until(() => Play.Game.m_guildWindow.View!.m_guildInfo.guildIconUrl.Length > 0);
            Play.Run(1);
        });
        Act("the members", () => Click("MemberList"));
        Act("what can be done with one", () => ClickText(ListedName));
        Act("a vice master?", () => Click("Command1"));
        Act("appointed", () =>
        {
            // Btn0 answers the question here; the next step's Btn0 closes the notice that follows.
            Click("Btn0");
            Play.Run(0.5);
        });
        Check("with the rights", () => Own.Vices == 1);
        Act("paying in", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
            Press(KeyCode.Escape);
            Click("Donate");
        });
        Act("an amount", () =>
        {
            Click("Tab1");
            // A plain click on the slider picks about half of the purse. With 2000 granted on top
            // of what the player had, that lands between 1000 and 1500.
            Click("Slider");
        });
        Act("sure?", () => Click("Confirm"));
        Act("paid in", () =>
        {
            Click("Decide");
            Play.Run(0.5);
        });
        // Also compares the open window with the server, so a fund that was not passed on would
        // show.
        Check("half of all", () => Own.Fund is > 1000 and < 1500 && Play.Game.m_guildWindow.View!.m_guildInfo.guildMiniKorb == Own.Fund);
        Act("its history", () =>
        {
            Click("Btn0");
            Click("Tab2");
            Play.Run(0.5);
        });
        Act("what the fund can buy", () =>
        {
            Press(KeyCode.Escape);
            Click("Spend");
            Play.Run(0.5);
        });
        Act("room for more", () => ClickText("More members"));
        Act("all steps", () => Click("Steps"));
        Act("buy?", () =>
        {
            Press(KeyCode.Escape);
            Click("Buy");
        });
        Act("bought", () =>
        {
            Click("Decide");
            Play.Run(0.5);
        });
        Check("there is room", () => Own.MostMembers == 15);
        Act("another name", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
            // The name is typed but not bought; the step only shows the form.
            ClickText("New guild name");
            Write("NewName", "Early Birds");
        });
        Act("the icon", () => ClickText("Guild emblem"));
        Act("not while others are left", () =>
        {
            Press(KeyCode.Escape);
            // Bert is still a member, so a refusal appears instead of the question. Btn2 closes it
            // in the next step.
            Click("Disband");
        });
        Act("sent away", () =>
        {
            Click("Btn2");
            Click("MemberList");
        });
        Act("sent away", () =>
        {
            ClickText(ListedName);
            // Command1 changed the role, Command2 sends the member away; Btn0 confirms either.
            Click("Command2");
            Click("Btn0");
            Play.Run(0.5);
        });
        Act("disband?", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
            Press(KeyCode.Escape);
            Click("Disband");
        });
        Act("gone", () =>
        {
            // Agree comes first: Click waits for an enabled button, and Decide is the last word.
            Click("Agree");
            Click("Decide");
            Play.Run(0.5);
        });
        Act("back in the field", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
        });
        Check("without a guild", () => Play.Game.m_exclusiveLayer is null && !Play.Game.m_myStatus.isGuildInfo());
        Act("somebody invites the player", () =>
        {
            // A chat command run on the server stands for another player's invitation, and it
            // leads to the guild with KeptId.
            Play.OnServer(static me => ChatCommands.TryRun(me, "!guild invite"));
            Play.Run(0.5);
        });
        Act("yes", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
        });
        Check("a member", () => Play.Game.m_myStatus.guildId == Guilds.KeptId);
        Act("leave?", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
            OpenGuild();
            Click("Leave");
        });
        Act("left", () =>
        {
            Click("Btn0");
            Play.Run(0.5);
        });
        Check("free again", () => !Play.Game.m_myStatus.isGuildInfo());
        Act("the window has closed", () =>
        {
            // Closes only the notice. The guild window must vanish with it, as the check wants no
            // layer left without an Escape.
            Click("Btn0");
            Play.Run(0.5);
        });
        Check("by itself", () => Play.Game.m_exclusiveLayer is null);
    }

    /// <summary>The player goes to the portal's page, takes the first icon there and comes back.</summary>
    private void ChooseIcon()
    {
        // Filled by the handler below, which catches the address the game wants to open instead of
        // starting a browser.
        string page = "";
        App.Browser = url =>
        {
            page = url;
            return true;
        };
        Click("Icon");
        Play.Until(() => page.Length > 0);
        // Taken out again so that later links do not end up in this method's variable.
        App.Browser = null;
        // Losing and regaining the focus imitates the trip to a browser; the choice has to be made
        // between the two calls.
        App.TellFocus(false);
        using var web = new HttpClient();
        string choices = web.GetStringAsync(page).GetAwaiter().GetResult();
        // Cuts out the first link, the text between href=" and the next quote, and resolves it
        // against the page's address. Fetching it is what makes the choice. A page without links
        // throws at the index.
        web.GetStringAsync(new Uri(new Uri(page), choices.Split("href=\"")[1].Split('"')[0])).GetAwaiter().GetResult();
        App.TellFocus(true);
    }

    /// <summary>
    /// Serves with and without a guild, as the same entry leads to the same window.
    /// </summary>
    private void OpenGuild()
    {
        Play.OpenMenu();
        Play.ClickEntry(People);
        Play.ClickEntry(GuildEntry);
        Await<GuildWindow>();
        Play.Run(0.5);
    }

    /// <summary>
    /// The click gives the field the focus; without it the typed text would go elsewhere.
    /// </summary>
    private void Write(string field, string text)
    {
        Click(field);
        Widgets.Hand.Type(text);
    }
}
