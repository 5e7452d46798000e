using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Says that nothing is charged, and asks how the purchase shall end.</summary>
internal sealed class StandInStoreDialog : Behaviour
{
    private const string Path = "prefabs/orvLUMO/Purchase/StandInStoreDialog";
    private const int Width = 520;

    private readonly Label _message;
    /// <summary>
    /// Null until Ask has opened the dialog, because the template makes it without knowing the
    /// caller.
    /// </summary>
    private Action<Choice>? _answered;

    private StandInStoreDialog(Node root)
    {
        WindowFrame window = root.Dialog("glyph_gift", ButtonKind.Reward, Width);
        _message = window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        Flow answers = window.Body.Column("Answers", Sizes.Base);
        foreach ((Choice choice, string text, ButtonKind kind) in ((Choice, string, ButtonKind)[])
        [
            (Choice.Buy, Texts.POINTS_TRIAL_BUY, ButtonKind.Yes), (Choice.Decline, Texts.POINTS_TRIAL_DECLINE, ButtonKind.Plain),
            (Choice.AskParents, Texts.POINTS_TRIAL_ASK, ButtonKind.Plain), (Choice.Cancel, Texts.POINTS_TRIAL_CANCEL, ButtonKind.Plain),
        ])
        {
            Button button = answers.Button($"Trial{choice}", text, kind).Across();
            button.OnClick.Add(() => Answer(choice));
            if (choice == Choice.Cancel)
            {
                button.Cancels();
            }
        }
    }

    public enum Choice
    {
        Buy, Decline, AskParents, Cancel
    }

    public static void Ask(string productId, Action<Choice> answered)
    {
        StandInStoreDialog dialog = Popups.Open<StandInStoreDialog>(null, Path, Sizes.OverEverything);
        dialog._message.Text = FormatTextCodeToUICode.ConvertToUICode(Texts.POINTS_TRIAL.Replace("<ITEM>", productId));
        dialog._answered = answered;
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is known under Path before Ask needs it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new StandInStoreDialog(root)));

    /// <summary>
    /// Destroys the dialog before telling the caller. The callback is cleared afterwards, so a
    /// later call tells nobody.
    /// </summary>
    private void Answer(Choice choice)
    {
        Scene.Destroy(Node);
        _answered?.Invoke(choice);
        _answered = null;
    }
}
