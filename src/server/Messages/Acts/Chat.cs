/*
 * Reads a chat line, lets ChatCommands try it as a command, and otherwise has the character's zone
 * say it. Types other than ToAll and Zone.ChatNear are rejected before that, so a command must
 * come with one of these two as well.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player says something. Words that begin with "!" may be commands: see <see cref="IChatCommand"/>.</summary>
public sealed class Chat : IGameRequest
{
    private const int ToAll = 2;

    public int Id => CL_CHAT_MESSAGE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int type = fields.Number("type", 0, 99);
        string text = fields.Text("text", 1);
        if (type is not (ToAll or Zone.ChatNear))
        {
            throw new BadFieldException("Nobody answers this kind of chat yet.");
        }
        int seconds = fields.Short("seconds", 600);
        if (!ChatCommands.TryRun(player.Here, text))
        {
            player.Here.Zone.Say(player.Here, text, type, seconds);
        }
    }
}
