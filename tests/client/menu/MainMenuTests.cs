/*
 * Plays the main menu in a running game through the Playthrough helper, with drawing turned off.
 * Each test starts its own game, sends keys, pad buttons, clicks or taps, lets game time run so
 * that windows can open or close, and then reads the control mode and the menu. The control mode
 * is the common measure: CTRLMODE_NORMAL together with no menu means that the player can move
 * again. Entries are reached by opening the menu first, and those below a top icon by clicking
 * that icon before.
 */
using drawLib;
using Engine;
using Scenes.Hud;
using Scenes.Menu;
using Scenes.Play;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class MainMenuTests
{
    [Fact]
    public void EveryEntryOpensItsWindowAndLeavesThePlayerFree()
    {
        const int addFriend = 0x30802; // only tells that nobody is chosen
        using Playthrough play = new() { Draws = false };
        foreach (MainMenuIconSetting top in MainMenuLayout.Grid)
        {
            // A top icon without children stands in for its own list, so it is clicked directly
            // and not skipped.
            foreach (MainMenuIconSetting entry in top.children.DefaultIfEmpty(top))
            {
                // BackToField closes the menu at the end of each turn, so every entry needs it
                // opened anew.
                play.OpenMenu();
                if (entry != top)
                {
                    play.ClickEntry(top.MenuID);
                }
                // Read before the click, because the click may close the menu and take the icon
                // with it.
                bool isUsable = play.Menu()!.FindIcon(entry.MenuID) is { m_enabled: true, Node.ActiveInScene: true };
                play.ClickEntry(entry.MenuID);
                // An entry passes if a layer is open, if it was disabled or hidden before the
                // click, or if it is the one that needs a chosen player.
                Assert.True(play.Game.m_exclusiveLayer?.isOpenLayer() == true || !isUsable || entry.MenuID == addFriend, $"{entry.msgIdx} opens nothing");
                play.BackToField();
                Assert.True(play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL && play.Menu() is null, $"{entry.msgIdx} holds the player");
            }
        }
    }

    [Fact]
    public void KeysAndPadOpenTheMenuAndAWindowLeadsBackToItsLevel()
    {
        using Playthrough play = new() { Draws = false };
        play.Press(KeyCode.Home);
        play.Run(0.4);
        play.Press(KeyCode.Return);
        play.Run(0.4);
        Assert.True(play.Menu()!.IsOpenedCharacterMenu());

        play.ClickEntry(MenuPlay.Help);
        Assert.Equal(GameDataSet.CTRLMODE_HELP_WINDOW, play.Game.m_controlMode);
        play.Press(KeyCode.Escape);
        play.Run(0.4);
        Assert.True(play.Menu()!.IsOpenedCharacterMenu());
        play.Press(KeyCode.Escape);
        play.Run(0.2);
        Assert.True(play.Menu()!.IsOpenedRootMenu());
        play.Press(KeyCode.Home);
        Assert.Null(play.Menu());

        play.Press(GamePadButton.Start);
        play.Run(0.4);
        play.Press(GamePadButton.South);
        play.Run(0.4);
        Assert.True(play.Menu()!.IsOpenedCharacterMenu());
        play.Press(GamePadButton.Start);
        Assert.Equal(GameDataSet.CTRLMODE_NORMAL, play.Game.m_controlMode);
    }

    [Fact]
    public void TheFallenOpenTheMenuWithFewerEntriesAndComeBackToTheirChoice()
    {
        using Playthrough play = new() { Draws = false };
        play.Fall();
        // Kept as the game sets it after the fall, so that the end can be compared with it and not
        // with CTRLMODE_NORMAL.
        int fallenMode = play.Game.m_controlMode;
        play.Press(KeyCode.Home);
        play.Run(0.4);
        Assert.Equal((false, true), (play.Menu()!.FindIcon(MenuIds.Items)!.m_enabled, play.Menu()!.FindIcon(MenuPlay.Help)!.m_enabled));

        play.ClickEntry(MenuPlay.Help);
        for (int steps = 0; steps < 2; steps++)
        {
            play.Press(KeyCode.Escape);
            play.Run(0.5);
        }
        Assert.Null(play.Menu());
        Assert.Equal(fallenMode, play.Game.m_controlMode);
    }

    [Fact]
    public void EscapeLeadsToTheStartOfTheZone()
    {
        using Playthrough play = new() { Draws = false };
        // Taken before the walk, since this is the place that the escape has to lead back to.
        Vector3 start = play.Position;
        play.Hold(2, KeyCode.W);
        play.OpenMenu();
        play.ClickEntry(MenuIds.Escape);
        play.Click(play.Game.m_mapEscapeWindow.View!.m_buttons[0].Node);
        play.Until(() => Vector3.Distance(start, play.Position) < 30, seconds: 20);
        play.Run(0.5);
        Assert.Equal(GameDataSet.CTRLMODE_NORMAL, play.Game.m_controlMode);
    }

    [Fact]
    public void ALogoutCanBeCancelledAndElseLeadsToTheCharacters()
    {
        using Playthrough play = new() { Draws = false };
        foreach (Action cancel in (Action[])[() => play.Press(KeyCode.Escape), () => play.Click(new Vector2(300, 300)), () => play.Tap(new(300, 300))])
        {
            play.OpenMenu();
            play.ClickEntry(MenuPlay.Logout);
            Assert.Equal(GameDataSet.CTRLMODE_LOGOUT, play.Game.m_controlMode);
            play.Run(0.5); // the touch that opens it must not end it, so it takes none while it grows
            cancel();
            // Longer than the 3.1 seconds that the uncancelled logout gets below, so a cancel
            // without effect would show as a lost world.
            play.Run(4);
            Assert.True(play.IsInWorld && play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
        }
        play.OpenMenu();
        play.ClickEntry(MenuPlay.Logout);
        // The real logout first needs its key; only from then on does the remaining time count.
        play.Until(() => play.Game.logoutKey.Length > 0);
        play.Run(3.1);
        play.EnterAgain();
    }
}
