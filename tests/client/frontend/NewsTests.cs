/*
 * Drives a client through sign-in with Road and checks what the player sees when the portal
 * refuses, warns or stays silent, and where the dialog's first button or Escape leads. Each test
 * makes its own Road, sets a fault on its World or ends that World, starts the sign-in or NEWS
 * mode, and polls with Road.Until until the game reaches the expected state. The static members of
 * Road read the running game, while the instance holds the server side.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using mainMode;
using util;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>What the player is told when the portal does not let them in.</summary>
public sealed class NewsTests
{
    [Theory]
    [InlineData("ACCOUNTSTOP", -2, false)]
    [InlineData("MAINTE", -4, true)]
    [InlineData("UNHEARD_OF", -4, true)]
    public void A_refusal_shows_its_reason_and_some_can_be_tried_again(string status, int authStatus, bool triesAgain)
    {
        using Road road = new();
        // Set before PlayAsGuest, because the sign-in that is to meet the refusal starts there.
        road.World.Faults.MemberStatus = status;
        Road.PlayAsGuest();
        Road.Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        ResizableConfirmDialog dialog = Road.Find<ResizableConfirmDialog>()!;
        Assert.Equal((GAMEMODE.NEWS, authStatus, "Not today."), (Road.Mode, Road.Game!.m_authStatus, dialog.m_messageText));
        if (!triesAgain)
        {
            return;
        }

        // The refusal is lifted before the button runs, so character selection can only be reached
        // if the button really signs in again.
        road.World.Faults.MemberStatus = null;
        dialog.m_buttons[0].OnClick.Run();
        Road.Until(static () => Road.Mode == GAMEMODE.CHARASEL2);
    }

    [Theory]
    [InlineData("NOMEMBER", 1984, -4)] // after two more sign-ins
    [InlineData("KZTB_NG", 1651, 0)] // this answer names no good version
    public void Some_refusals_have_the_games_own_words(string status, int message, int authStatus)
    {
        using Road road = new();
        road.World.Faults.MemberStatus = status;
        Road.PlayAsGuest();

        // Mode and dialog are awaited together, so a dialog open in another mode does not end the
        // wait too early.
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS && Road.Find<ResizableConfirmDialog>() is not null);

        Assert.Equal(authStatus, Road.Game!.m_authStatus);
        // Only the first ten characters are compared, so the rest of the shown text may differ.
        // The message itself must have at least ten, or the range throws.
        Assert.StartsWith(Util.getGameMessage(message)[..10], Road.Find<ResizableConfirmDialog>()!.m_messageText, StringComparison.Ordinal);
    }

    [Fact]
    public void A_warning_lets_the_player_go_on()
    {
        using Road road = new();
        road.World.Faults.MemberStatus = "ACCOUNTWARN";
        Road.PlayAsGuest();
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
        // The test reports the version check itself, and only then waits for the warning's dialog.
        Road.Game!.setVersionCheckStatus(true);
        Road.Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        Assert.Equal("Not today.", Road.Find<ResizableConfirmDialog>()!.m_messageText);

        Road.Find<ResizableConfirmDialog>()!.m_buttons[0].OnClick.Run();

        Road.Until(static () => Road.Mode == GAMEMODE.CHARASEL2);
    }

    [Theory]
    [InlineData(Reachability.LocalNetwork, 1983)]
    [InlineData(Reachability.None, 1998)]
    public void A_portal_that_does_not_answer_is_given_up_after_some_tries(Reachability network, int message)
    {
        using Road road = new();
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT);
        // Replaced only after character selection is reached, so the sign-in before it runs on
        // real time.
        using var clock = new ClockAt(DateTimeOffset.UtcNow);
        AutoSignIn.cleanup(); // or the loss of the game server is told first
        road.EndWorld();
        // The world is gone in both cases, so this value alone decides the message: 1983 with
        // LocalNetwork, 1998 with None.
        Device.FixedReachability = network;

        Road.Game!.setGameMode(GAMEMODE.NEWS, "test");
        Road.Until(() =>
        {
            // Every poll moves the clock on by 1, so the waits between tries pass without being
            // sat through.
            clock.Pass(1);
            return Road.Find<ResizableConfirmDialog>() is not null;
        });

        Assert.StartsWith(Util.getGameMessage(message)[..10], Road.Find<ResizableConfirmDialog>()!.m_messageText, StringComparison.Ordinal);
        road.NewWorld();
    }

    [Fact]
    public void Escape_leaves_a_portal_that_is_silent()
    {
        using Road road = new();
        Road.Agree();
        Road.Until(IsChoosing);
        road.EndWorld();
        // Takes over the port of the ended world, so that world must end first. Nothing here
        // accepts a connection or answers, so the client meets silence and not a refused
        // connection.
        using var silent = new TcpListener(IPAddress.Loopback, new Uri($"http://{road.World.Address}").Port);
        silent.Start();
        Road.Click("Guest");
        Road.Frames(5);
        Assert.False(IsChoosing());
        RawInput.InjectPress(KeyCode.Escape);
        Road.Until(IsChoosing);

        // The same again in NEWS mode. No dialog after ten frames shows that the client is still
        // waiting, so the one that follows is owed to Escape.
        Road.Game!.setGameMode(GAMEMODE.NEWS, "test");
        Road.Frames(10);
        Assert.Null(Road.Find<ResizableConfirmDialog>());
        RawInput.InjectPress(KeyCode.Escape);
        Road.Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        silent.Stop();
        road.NewWorld();

        // False also while the control does not exist, so it serves both as a wait and as proof
        // that the choice was left.
        static bool IsChoosing() => Road.Find<AccountAuthControlMirel>() is { m_choice.Active: true };
    }
}
