/*
 * Tries the options whose effect shows only when something is offered or when the player enters
 * the game. It first makes an offer possible by travelling to another zone and leaving the party,
 * then checks the server's request for a party dialog, and last logs out and in again. Faults go
 * into the caller's list, so one does not hide the next.
 */
using Server;
using yxMobile;
using Data = yxMobile.GameOptionDataSet.SaveData;

namespace ClientTests;

/// <summary>What opens by itself when the player comes.</summary>
public sealed partial class OptionEffectTests
{
    private void TryAtEntry(List<string> faults)
    {
        _play.OnServer(static me => me.Zone.World.Zones.Single(static zone => zone.Key == "hollow")
            .Add(new Traveller(999, "Gus", way: [default], lines: []))); // a party is offered only where somebody would come along
        _play.TravelTo("hollow"); // the first zone offers no party
        _play.OnServer(static me =>
        {
            Party.Of(me)!.Remove(me);
            me.State<QuestLog>().Tracked = Quest.All[0];
        });
        foreach (int wanted in (int[])[0, 1])
        {
            Change(Data.ID_AUTO_PARTY_ENABLE, wanted);
            _play.OnServer(static me => me.Player!.Send(Wire.ProtocolIds.SV_AUTO_PARTY_DIALOG_REQUEST, static _ => { }));
            _play.Run(0.5);
            if (Game.m_AdventureNotifier.isPromptAutoPartyOpen() != (wanted != 0))
            {
                // Reached only when the prompt is the opposite of what was wanted, so wanted == 0
                // is what was seen: at 0 it says True, the prompt was open.
                faults.Add($"a party is offered at {wanted}: {wanted == 0}");
            }
        }
        // The two options are set against each other, so that each window has to open alone and
        // neither can pass for the other.
        foreach ((int party, int note) in ((int, int)[])[(0, 1), (1, 0)])
        {
            Change(Data.ID_AUTO_PARTY_LOGIN_POPUP_ENABLE, party);
            Change(Data.ID_ADVENTURE_NOTE_NOTICE, note);
            _play.LogOutAndIn();
            _play.Run(5);
            (bool, bool) opened = (Game.m_exclusiveLayer is CAutoPartyWindow, Game.m_adventureNoteWindow.isOpenLayer());
            if (opened != (party != 0, note != 0))
            {
                faults.Add($"party {party}, note {note}: opened {opened}, mode {Game.m_controlMode}");
            }
        }
    }
}
