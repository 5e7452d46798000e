/*
 * Builds message dialogs on a DialogFrame and registers three kinds as templates under fixed
 * paths. Register runs by itself when the module loads, and its lambdas hand a sign and the
 * answers to Build. Build joins frame, buttons, dimmer and ZQDialogResult on the given root. A
 * press then goes through Answer or OnClickCancel to the callbacks in Finish.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Templates for dialogs that carry their answer.</summary>
public sealed partial class ZQDialogResult
{
    /// <summary>A notice with one button.</summary>
    public const string Path = "prefabs/orvLUMO/Dialog/DialogResult";

    /// <summary>A question. Button 0 is no, 1 is yes.</summary>
    public const string QuestionPath = "prefabs/orvLUMO/Dialog/DialogResultYesNo";

    /// <summary>Says something until it is closed from outside.</summary>
    public const string WaitPath = "prefabs/orvLUMO/Dialog/DialogResultWait";

    /// <summary>Builds such a dialog. Its buttons are numbered from the left.</summary>
    public static ZQDialogResult Build(Node root, string sign, ButtonKind kind, params ReadOnlySpan<(ButtonKind Kind, ResultCode Result)> answers)
    {
        Span<ButtonKind> kinds = stackalloc ButtonKind[answers.Length];
        for (int i = 0; i < answers.Length; i++)
        {
            // The frame holds its answers in reverse: for No, Yes it gets Yes, No, and buttons[0]
            // is then frame.Answers[1], the No button.
            kinds[^(i + 1)] = answers[i].Kind;
        }
        DialogFrame frame = root.LooseQuestion(sign, kind, kinds);
        var buttons = new Node[answers.Length];
        ZQDialogResult dialog = new() { Window = frame, m_messageLabel = frame.Message, m_buttons = buttons };
        for (int i = 0; i < answers.Length; i++)
        {
            Node button = buttons[i] = frame.Answers[^(i + 1)].Node;
            // Copied into the loop body because the handler runs later, when the shared i has
            // moved on.
            ResultCode result = answers[i].Result;
            frame.Answers[^(i + 1)].OnClick.Set(() =>
            {
                // Cancel finishes without looking up the button, while Answer stores its index
                // before the callbacks run.
                if (result == ResultCode.Cancel)
                {
                    dialog.OnClickCancel(button);
                }
                else
                {
                    dialog.Answer(result, button);
                }
            });
        }
        root.Add(new ZQAddDimmer { m_dimmer = ZQDimmer.Plain, m_dimmerColorPrefab = ZQDimmer.Plain, m_dimmerColor = Tones.Dimmer });
        // Added once m_buttons is filled, because Created goes through that array to add its own
        // handlers.
        return root.Add(dialog);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        Template.Add(Path, static root => Build(root, "glyph_information", ButtonKind.Yes, (ButtonKind.Plain, ResultCode.Ok)));
        Template.Add(QuestionPath,
            static root => Build(root, "glyph_help-circle", ButtonKind.Plain, (ButtonKind.Plain, ResultCode.No), (ButtonKind.Yes, ResultCode.Yes)));
        Template.Add(WaitPath, static root => Build(root, "glyph_clock-outline", ButtonKind.Plain));
    }
}
