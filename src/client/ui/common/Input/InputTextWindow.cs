using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks for a text. Its owner looks whether there is one, takes it and destroys the window.</summary>
public sealed class InputTextWindow : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/InputTextWindow";

    private TextDialog? _dialog;

    /// <summary>Also when the player gave up: the owner waits for nothing else.</summary>
    public bool IsSubmitted => _dialog is { Result: not TextDialog.Answer.None };

    /// <summary>Empty when the player gave up.</summary>
    public string InputText => _dialog is { Result: not TextDialog.Answer.Cancelled } ? _dialog.Text : "";

    public override bool CheckFocus() => IsOn;

    /// <param name="forceSubmit">For keyboards of other devices; here every text has to be submitted.</param>
    public void OpenInput(string text, string placeHolder, bool multiLine, bool forceSubmit = false)
    {
        _ = forceSubmit;
        _dialog = TextDialog.Open(new(text, placeHolder, KeyboardKind.Text, false, multiLine, false, 0));
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add<InputTextWindow>());

    protected override void Destroyed()
    {
        if (_dialog.Live())
        {
            _dialog.Close();
        }
    }
}
