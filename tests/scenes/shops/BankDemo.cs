/*
 * Takes money through the bank and back, checking purse and bank on the server and on the client's
 * status after each transfer. Later acts cover a silent server, a window left while its request
 * was open, and an impossible balance. It ends at the post office, whose storage opens from the
 * same counter. Amounts carry over from act to act, so a changed sum has to be followed through
 * all the checks.
 */
using orv;
using Scenes.Play;
using Scenes.Widgets;
using Server;
using wrap;
using yxMobile;

namespace Scenes.Shops;

/// <summary>A player pays in, draws out, reads the history, and meets a bank that does not answer.</summary>
public sealed class BankDemo : ShopPlay
{
    protected override void Steps()
    {
        Act("the account", () =>
        {
            // The purse holds 12345 afterwards, as the checks show: 10000 left plus 2345 paid in.
            // So 500 were there before.
            Play.OnServer(static me => me.Belongings.Grant(new(Korb: 11845, Kx: 60)));
            Visit<BankWindow>("bank-account");
            Play.Until(() => Play.Game.m_bankWindow.BankInfo is not null);
            Play.Run(0.5);
        });
        Act("paying in", () => Click("Tab1"));
        Act("half by the slider", () => Click("Slider"));
        Act("an amount by hand", () =>
        {
            Write("2345");
        });
        // Press and release are sent as display events with a frame between them. The typing must
        // end with the amount kept and grouped as "2,345".
        Check("a press on the right stick ends the typing", () =>
        {
            Key(DisplayEventType.Pressed);
            Play.Run();
            Key(DisplayEventType.Released);
            return !TextInput.IsWriting && Playthrough.Find<TextInput>()!.Value == "2,345";

            static void Key(DisplayEventType type) => new MultiKeyInput().keyEvent(type, DisplayKeyCode.PAD_R3, JavaSystem.currentTimeMillisStatic());
        });
        Act("sure?", () => Click("Confirm"));
        Act("paid in", () =>
        {
            Click("Yes");
            AwaitButton("Dismiss");
        });
        Check("it lies in the bank", () => Play.OnServer(static me => (me.Belongings.Korb, me.Belongings.Points.Korb)) == (10000, 2345)
            && Play.Game.m_myStatus.miniKorbPoint.total == 2345 && Play.Game.m_myStatus.m_miniKorb.total == 10000);
        Act("drawing all of it", () =>
        {
            Click("Dismiss");
            Click("Tab2");
            // More than the account holds. The amount is cut to the balance, so 2345 come back and
            // the purse returns to 12345.
            Write("99999");
            Click("Confirm");
            Click("Yes");
            AwaitButton("Dismiss");
        });
        Check("it is in the purse again", () => Play.OnServer(static me => (me.Belongings.Korb, me.Belongings.Points.Korb)) == (12345, 0));
        Act("nothing more to draw", () => Click("Dismiss"));
        Act("a full page of the history", () =>
        {
            Play.OnServer(static me =>
            {
                // Entries go straight into the server's history, which saves six real transfers.
                for (int i = 0; i < 6; i++)
                {
                    me.Roster.State<BankHistory>().Add(new(IsIn: true, Time: 0, Amount: 100, Balance: 100));
                }
            });
            Click("Tab3");
            Play.Run(0.5);
        });
        Act("no answer", () =>
        {
            Play.World.Faults.Silent = true;
            Press(KeyCode.Escape);
            // Long enough for the window to stop waiting and offer Dismiss.
            Play.Run(31);
        });
        Act("left", () =>
        {
            // Answers must be back before the window is dismissed and used again.
            Play.World.Faults.Silent = false;
            Click("Dismiss");
            Play.Run(1);
        });
        Check("the player is free", () => IsInField);
        Act("opened again after it was left too early", () =>
        {
            // The first request gets no answer and its window is left. The second opening must
            // still receive its own BankInfo within 5 seconds.
            Play.World.Faults.Silent = true;
            Play.Game.openBankWindow(-1, 0);
            Play.Run(0.5);
            Play.Game.m_bankWindow.exitLayer(); // as a journey to another place does
            Play.Run(0.5);
            Play.World.Faults.Silent = false;
            Play.Game.openBankWindow(-1, 0);
            Play.Until(() => Play.Game.m_bankWindow.BankInfo is not null, seconds: 5);
            Press(KeyCode.Escape);
        });
        Act("a balance that cannot be", () =>
        {
            Play.Game.openBankWindow(-1, 0);
            Play.Until(() => Play.Game.m_bankWindow.BankInfo is not null, seconds: 5);
            Play.Run(0.5);
            // Only the client's copy is spoiled, and Tab1 makes the window look at it. The free
            // part of -1 then appears in the details as "F:-1/".
            Play.Game.m_bankWindow.BankInfo!.m_miniKorb = new(free: -1, paid: 0);
            Click("Tab1");
            Play.Run(0.5);
        });
        Check("tells its numbers", static () => Scene.Find("Details")!.GetBelow<Label>()!.Text.Contains("F:-1/", StringComparison.Ordinal));
        Act("and closes the bank", () => Click("Dismiss"));
        Act("the post office", () => Visit<PostTopWindowController>("post-box"));
        Act("what lies there", () =>
        {
            Click("Storage");
            Play.Run(1);
        });
        // The exclusive layer must have passed to the storage window, not just have one opened
        // beside it.
        Check("the storage of the same office opens", () => Play.Game.m_exclusiveLayer == Play.Game.m_storageWindow && Play.Game.m_storageWindow.isOpenLayer());
    }

    /// <summary>The next click ends the typing, and counts.</summary>
    private void Write(string amount)
    {
        // Clears the field before typing: End puts the caret last, and 12 backspaces remove up to
        // 12 characters, separators included.
        Click("Amount");
        Press(KeyCode.End);
        for (int i = 0; i < 12; i++)
        {
            Play.Press(KeyCode.Backspace);
        }
        Hand.Type(amount);
    }
}
