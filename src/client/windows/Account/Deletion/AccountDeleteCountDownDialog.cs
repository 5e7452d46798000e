/*
 * Counts fifteen seconds down in the message and then sets the state to DELETE, while the cancel
 * button sets it to CANCEL. init stamps the start time, and proceed measures against that stamp on
 * each call, so init has to run first.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The last seconds in which the player can think better of it. Then it goes on by itself.</summary>
public sealed class AccountDeleteCountDownDialog : AccountDeleteStep
{
    public const string Path = "prefabs/orvLUMO/Account/AccountDeleteCountDownDialog";

    private const int Seconds = 15;

    private long _start;
    private int _shown;

    private AccountDeleteCountDownDialog(Node root) : base(root) => Window.Focus.First = AddCancel().Node;

    public override void init()
    {
        // Show never computes -1, so its first call after this is sure to write the text.
        base.init();
        (_start, _shown) = (JavaSystem.currentTimeMillisStatic(), -1);
        Show(0);
    }

    public override void proceed()
    {
        long elapsed = JavaSystem.currentTimeMillisStatic() - _start;
        Show(elapsed);
        if (elapsed > Seconds * 1000 - 1)
        {
            State = DeleteDialogState.DELETE;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AccountDeleteCountDownDialog(root)));

    private void Show(long elapsed)
    {
        // Whole seconds are taken off: 999 ms still gives 15, 14000 ms gives 1, 15000 ms gives 0.
        // The clamp holds the number in range when a frame comes late or the clock is set back.
        int left = Math.Clamp(Seconds - (int)(elapsed / 1000), 0, Seconds);
        if (_shown != left)
        {
            _shown = left;
            Message.Text = Texts.ACCOUNT_DELETE_COUNTDOWN.Replace("<TIME>", left.ToString(CultureInfo.InvariantCulture));
        }
    }
}
