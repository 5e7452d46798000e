/*
 * Plays the deletion of an account through the real screens, against a local world. Road drives
 * the game by clicking buttons by name and waiting for a state, while ClockAt decides when the
 * countdown of 15 seconds is over. GoToCountdown walks through the dialogs up to that countdown,
 * and each test then cancels it, lets it run out, or turns back before it. What counts is read on
 * both sides: the session and ids in GameDataSet, and the accounts and rosters of the world.
 */
using Engine;
using Server;
using Widgets;
using Xunit;
using yxMobile;
using static mainMode.ModeCharaSel2;

namespace ClientTests;

/// <summary>A player deletes the account, from the button beside the characters on.</summary>
public sealed class AccountDeletionTests : IDisposable
{
    private readonly Road _road = new();
    private readonly ClockAt _clock = new(DateTimeOffset.UtcNow);

    public void Dispose()
    {
        // The clock is given back before the game and its world are taken down.
        _clock.Dispose();
        _road.Dispose();
    }

    [Fact]
    public void It_can_be_stopped_to_the_last_second_and_afterwards_nothing_leads_back()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        // Noted now, because a successful deletion empties the session and the guest id and
        // changes the uuid.
        string session = GameDataSet.connectSessionId, guest = GameDataSet.mirelGuestId, uuid = GameDataSet.getUuidEncoded();
        Account account = _road.World.Accounts.Find(session)!;
        Roster roster = _road.World.RosterOf(account);

        GoToCountdown();
        // One second before the end: cancelling still works, and the world keeps the very same
        // roster object.
        _clock.Pass(14);
        Road.Frames(2);
        Road.Click("Cancel");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Same(roster, _road.World.RosterOf(account));

        GoToCountdown();
        _clock.Pass(15);
        Road.Until(static () => Scene.Find("Done") is { ActiveInScene: true });
        // The world answers with another roster for the old account, and the old session finds no
        // account any more.
        Assert.NotSame(roster, _road.World.RosterOf(account));
        Assert.Null(_road.World.Accounts.Find(session));
        Assert.Equal(("", ""), (GameDataSet.connectSessionId, GameDataSet.mirelGuestId));
        Assert.NotEqual(uuid, GameDataSet.getUuidEncoded());
        // Settings have to be written out first, or the file might still show an earlier state.
        StoredSettings.Flush();
        Assert.DoesNotContain(guest, File.ReadAllText(Path.Combine(App.DataFolder, "settings.json")), StringComparison.Ordinal);

        Road.Click("Done");
        Road.Until(static () => Road.Find<Kiyaku>() is not null); // the game begins as on the first day
    }

    [Fact]
    public void A_portal_that_is_gone_deletes_nothing()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        string session = GameDataSet.connectSessionId;
        GoToCountdown();
        // Replaced only now, after the way to the countdown has been walked as usual. Nothing
        // answers at the new address, so the deletion itself fails.
        ORV_url.replaceAccess(ORV_url.ACCESS_INDEX.ACCOUNT_DELETE, "http://127.0.0.1:1/");
        _clock.Pass(15);
        // The same button ends a failed deletion, but it leads back to the characters and not to
        // the first start, and the session is kept.
        Road.Until(static () => Scene.Find("Done") is { ActiveInScene: true });
        Road.Click("Done");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Equal(session, GameDataSet.connectSessionId);
    }

    [Fact]
    public void The_settings_lead_there_and_stay_when_the_player_backs_out()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Next("Option");
        Road.Until(static () => Road.Find<OptionsView>() is not null);
        OptionsView options = Road.Find<OptionsView>()!;
        // The button for the deletion is on the last tab, which must be chosen before it can be
        // clicked.
        options.Tabs.Chosen = options.Tabs.Count - 1;
        Next("DeleteAccount");
        Road.Until(static () => Road.Find<AccountDeleteConfirmDialog>() is not null);
        Next("Cancel");
        Road.Until(static () => Road.Find<AccountDeleteConfirmDialog>() is null);
        // The same object as before, so the options stayed open under the dialog and were not
        // built anew.
        Assert.Same(options, Road.Find<OptionsView>());
    }

    private static void GoToCountdown()
    {
        Road.Until(static () => Scene.Find("Account") is { ActiveInScene: true });
        Road.Click("Account");
        Next("Action0");
        Road.Until(static () => Scene.Find("Consent") is not null);
        // Deleting is locked until the player has consented.
        Assert.False(Scene.Find("Delete")!.Get<Button>()!.IsEnabled);
        Scene.Find("Consent")!.Get<Toggle>()!.Value = true;
        Next("Delete");
        // Both dialogs have a button named Delete. Waiting until the earlier one is gone makes
        // sure that the click by name hits the new one.
        Road.Until(static () => Road.Find<AccountDeleteFinalConfirmDialog>() is not null && Road.Find<AccountDeleteConfirmDialog>() is null);
        Next("Delete");
        Road.Until(static () => Road.Find<AccountDeleteCountDownDialog>() is not null && Road.Find<AccountDeleteFinalConfirmDialog>() is null);
    }

    /// <summary>
    /// Two frames go by before the click, so that what the last step changed, such as the consent,
    /// has reached the buttons.
    /// </summary>
    private static void Next(string button)
    {
        Road.Frames(2);
        Road.Click(button);
    }
}
