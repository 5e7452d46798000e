namespace Server;

/// <summary>Starts any talk, wherever the player stands.</summary>
public sealed class TalkChatCommand : IChatCommand
{
    public string Usage => "!talk NAME";

    public Words Help => new("その会話を始める（trials など）", "starts that talk, such as trials", "開始該對話（例如trials）");

    public bool Run(Character me, string argument) => Talks.Start(me, argument);
}
