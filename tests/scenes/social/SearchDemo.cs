/*
 * Searches for other players through the client's search window, opens one result's status and
 * then writes the player's own profile. OpenSearch brings up the window, and the helpers of
 * ShopPlay do the clicking. The final check reads the profile on the server, so it covers the way
 * from the form to the stored text.
 */
using Scenes.Menu;
using Scenes.Shops;
using Server;
using yxMobile;

namespace Scenes.Social;

/// <summary>A player searches for others, looks at one, and writes a profile of their own.</summary>
public sealed class SearchDemo : ShopPlay
{
    private const int People = 0x30800, SearchEntry = 0x30803;

    protected override void Steps()
    {
        Act("what to look for", OpenSearch);
        Act("found", () =>
        {
            // No field is filled in, so nothing narrows the search.
            Click("Search");
            Play.Run(0.5);
        });
        Act("all of them", () =>
        {
            Press(KeyCode.Return);
            Play.Run(0.5);
        });
        Act("one of them", () => ClickText("Bert"));
        Act("a closer look", () =>
        {
            ClickText("Status");
            Await<PlayerStatusWindowControl>();
        });
        Act("looks for others", () =>
        {
            // Leaves the status before OpenSearch goes through the menu again.
            Press(KeyCode.Escape);
            Play.Run(0.5);
            OpenSearch();
        });
        Act("nobody of that name", () =>
        {
            Click("Name");
            // No player has this name; the notice it brings stays up until the next step's Escape.
            Widgets.Hand.Type("Zed");
            Click("Search");
            Play.Run(0.5);
        });
        Act("the own profile", () =>
        {
            Press(KeyCode.Escape); // closes only the notice
            Play.Run(0.5);
            Click("MyProfile");
        });
        Act("written", () =>
        {
            Click("Message");
            Widgets.Hand.Type("Boars, anyone?");
            ClickText("Looking for a party");
            Play.Run(0.3);
        });
        Act("saved", () =>
        {
            Click("Save");
            // Gives the profile time to reach the server, where the check looks.
            Play.Run(1);
        });
        Check("others find it", () => Play.OnServer(static me => SearchProfile.Of(me).Message.En) == "Boars, anyone?");
    }

    private void OpenSearch()
    {
        Play.OpenMenu();
        Play.ClickEntry(People);
        Play.ClickEntry(SearchEntry);
        Await<SearchCharacterWindow>();
    }
}
