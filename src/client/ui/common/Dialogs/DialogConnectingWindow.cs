using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Says that the player has to wait. It shows texts as given; its owner makes the dots run.</summary>
public sealed class DialogConnectingWindow : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogConnectingWindow";

    public required WaitingPaper Paper { get; init; }

    public bool IsOpen => IsOn;

    public Overflow messageOverflowMethod
    {
        set => Paper.Message.Overflow = value;
    }

    public void open(string message)
    {
        Node.Active = true;
        setMessage(message);
    }

    public void setMessage(string text) => Paper.Say(text);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new DialogConnectingWindow { Paper = root.Waiting(dims: false) }));
}
