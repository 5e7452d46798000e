/*
 * Sends a private chat line to the person whose English name matches, or, with no argument, lets
 * somebody nearby whisper first.
 */
namespace Server;

/// <summary>Begins a talk of two without a friend list.</summary>
public sealed class WhisperCommand : IChatCommand
{
    public string Usage => "!whisper [NAME TEXT]";

    public Words Help => new("その人にささやく。名前なしならだれかがささやく", "whispers; alone, somebody whispers to you", "對某人說悄悄話；不加名字則有人對你說");

    public bool Run(Character me, string argument)
    {
        // Splits at the first space only: "Ann hello there" gives "Ann" and "hello there".
        if (argument.Split(' ', 2) is [string name, string text])
        {
            Being? partner = ChatRequest.People(me.Zone.World).FirstOrDefault(one => one.Name.En.Equals(name, StringComparison.OrdinalIgnoreCase));
            ChatRequest.Speak(me, new(ChatKind.Whisper, text) { To = partner });
            return true;
        }
        if (argument.Length == 0)
        {
            me.Zone.World.Feature<SmallTalk>().Answer(SmallTalk.Around(me).First(), me, ChatKind.Whisper);
        }
        // A lone name such as "Ann" ends as false, so the usage is shown.
        return argument.Length == 0;
    }
}
